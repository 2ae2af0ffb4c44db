using Blueline.Platform;
using Nimbar.Social;

namespace Blueline.Pictures;

// The screen of the local social service, and the chat.
public static partial class Samples
{
    public static void Trophies(ScreenStage stage)
    {
        var scores = SocialServices.PrimaryScoresService!;
        var users = LocalPlatform.Current.Machine.Users;
        foreach (var (name, rating) in ((string, int)[])[("Marguerite", 91), ("Big Sven", 74), ("Pip", 58), ("Robin", 83)])
        {
            users.SwitchTo(users.Add(name));
            scores.GetLeaderboard(SocialInterface.kLeaderboardsRating).SetScore(rating, context: 0);
        }
        string[] earned = [SocialInterface.kAchievementWin, SocialInterface.kAchievementHatTrick, SocialInterface.kFantasy];
        foreach (string name in earned) scores.GetAchievement(name).CompleteAchievement();
        scores.GetAchievement(SocialInterface.kAchievementPromotion).PercentProgress = 60;
        NoTrophies(stage);
    }

    public static void NoTrophies(ScreenStage stage)
    {
        stage.Put(UiBuilding.Box("Nothing"));
        SocialServices.PrimaryScoresService!.Authenticate(userInitiated: true);
        SocialServices.PrimaryScoresService.DisplayAchievements();
    }

    public static void Chat(ScreenStage stage)
    {
        var chat = stage.Put(ChatScreen.Build());
        chat.Get<ChatButton>()!.OnButtonClick();
        foreach (var (name, line) in ((string, string)[])
        [
            ("Big Sven", "Who left a herring in my glove?"),
            ("Marguerite", "That was me. It is my lucky herring."),
            ("Pip", "We won 5 to 2 with it, so it stays."),
            ("Big Sven", "<b>Fine.</b> But from now on it travels in the goalie's bag, and he washes it himself."),
            ("Robin", "I heard that."),
            ("Marguerite", "The herring thanks you all."),
            ("Pip", "Same time tomorrow?"),
        ])
            RealtimeChat.OnNewMessageRecievedEvent.Raise(new("", name, line));
        chat.Below<ChatBoxUI>()!.OnInputFieldEditEnd("Can we talk about the smell?");
    }
}
