using Nimbar.Helpers;
using Nimbar.Native;
using static Nimbar.Native.Social.Services.ScoresService.Achievement;

namespace Nimbar.Social.Services;

public sealed partial class ScoresService
{
    /// <summary>Something that a player can achieve, and how far they have got.</summary>
    public sealed class Achievement(ScoresService scoresService, string achievementName)
    {
        /// <summary>Progress is reported, to each achievement's own listeners too, from the first use of this class on.</summary>
        public static class Events
        {
            sealed class Hub
            {
                public readonly Event<Achievement, int> Progress = new();
                public readonly Event<Achievement> Completion = new();

                public Hub()
                {
                    Progress.Add(this, (achievement, percent) => achievement.OnProgressChange.Raise(percent));
                    Completion.Add(this, achievement => achievement.OnComplete.Raise());
                    EventManager.RegisterEvent<int, nint, int>(EventManager.EventID.Social_OnAchievementProgress, HearProgress);
                    EventManager.RegisterEvent<int, nint>(EventManager.EventID.Social_OnAchievementComplete, HearCompletion);
                }

                static Achievement? Find(int serviceType, nint name) => SocialServices.GetScoresService((ServiceType)serviceType)
                    ?.GetAchievement(PluginHelpers.MarshalFromUTF8Bytes(name) ?? "");

                void HearProgress(int serviceType, nint name, int percent)
                {
                    if (Find(serviceType, name) is { } achievement) Progress.Raise(achievement, percent);
                }

                void HearCompletion(int serviceType, nint name)
                {
                    if (Find(serviceType, name) is { } achievement) Completion.Raise(achievement);
                }
            }

            public static Event<Achievement, int> OnProgressChange => World.Shared<Hub>().Progress;
            public static Event<Achievement> OnComplete => World.Shared<Hub>().Completion;
        }

        public const int Complete = 100;

        public readonly Event<int> OnProgressChange = new();
        public readonly Event OnComplete = new();

        public string AchievementName => achievementName;
        public ScoresService Service => scoresService;
        public bool IsComplete => PercentProgress == Complete;

        public int PercentProgress
        {
            get => nbSocialScores_getAchievement(Service, AchievementName);
            set => nbSocialScores_setAchievement(Service, AchievementName, value);
        }

        public void CompleteAchievement() => PercentProgress = Complete;
    }
}
