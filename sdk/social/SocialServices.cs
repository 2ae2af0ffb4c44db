using Nimbar.Helpers;
using Nimbar.Social.Services;
using Nimbar.Types;
using static Nimbar.Native.Social.SocialServices;
using static Nimbar.Social.Services.SocialService;

namespace Nimbar.Social;

/// <summary>The way to the social services: one wrapper for each kind of service on each platform that has it.</summary>
public static class SocialServices
{
    sealed class Kind<T>(Func<ServiceType, T> make, Func<int> primaryType) where T : SocialService
    {
        readonly ObjectListCache<T> cache = new();

        public T? Primary => field ??= Get((ServiceType)primaryType());

        public T? Get(ServiceType serviceType) =>
            serviceType == ServiceType.Null ? null : cache.GetOrSetCachedObject((int)serviceType, Make);

        T? Make(int serviceType) => make((ServiceType)serviceType).SafeNull();
    }

    sealed class Kinds
    {
        public readonly Kind<ChallengeService> Challenge = new(type => new(type), nmSocialServices_getPrimaryChallengeService);
        public readonly Kind<FriendsService> Friends = new(type => new(type), nmSocialServices_getPrimaryFriendsService);
        public readonly Kind<PostingService> Posting = new(type => new(type), nmSocialServices_getPrimaryPostingService);
        public readonly Kind<ScoresService> Scores = new(type => new(type), nmSocialServices_getPrimaryScoresService);
        public readonly Kind<VoiceChatService> VoiceChat = new(type => new(type), nmSocialServices_getPrimaryVoiceChatService);

        public readonly Kind<DemographicsService> Demographics =
            new(type => new(type), nmSocialServices_getPrimaryDemographicsService);

        public Kinds()
        {
            if (SocialServicesData.Instance is { } data)
            {
                nmSocialServices_setupLeaderboards([.. data.Leaderboards.Select(board => board.Name)],
                    IDsByService([.. data.Leaderboards.Select(board => board.Platforms)]));
                nmSocialServices_setupAchievements([.. data.Achievements.Select(achievement => achievement.Name)],
                    IDsByService([.. data.Achievements.Select(achievement => achievement.Platforms)]));
            }
            nmSocialServices_initialise();
        }
    }

    public static ChallengeService? PrimaryChallengeService => All.Challenge.Primary;
    public static DemographicsService? PrimaryDemographicsService => All.Demographics.Primary;
    public static FriendsService? PrimaryFriendsService => All.Friends.Primary;
    public static PostingService? PrimaryPostingService => All.Posting.Primary;
    public static ScoresService? PrimaryScoresService => All.Scores.Primary;
    public static VoiceChatService? PrimaryVoiceChatService => All.VoiceChat.Primary;

    static Kinds All => World.Shared<Kinds>();

    public static ChallengeService? GetChallengeService(ServiceType serviceType) => All.Challenge.Get(serviceType);
    public static DemographicsService? GetDemographicsService(ServiceType serviceType) => All.Demographics.Get(serviceType);
    public static FriendsService? GetFriendsService(ServiceType serviceType) => All.Friends.Get(serviceType);
    public static PostingService? GetPostingService(ServiceType serviceType) => All.Posting.Get(serviceType);
    public static ScoresService? GetScoresService(ServiceType serviceType) => All.Scores.Get(serviceType);
    public static VoiceChatService? GetVoiceChatService(ServiceType serviceType) => All.VoiceChat.Get(serviceType);

    /// <summary>All entries' IDs on the first service, then all on the second, and so on.</summary>
    static string?[] IDsByService(IEnumerable<SocialServicesData.PlatformMapping>[] entries)
    {
        string?[] ids = new string?[entries.Length * Enum.GetValues<ServiceType>().Length];
        for (int i = 0; i < entries.Length; i++)
            foreach (var mapping in entries[i]) ids[(int)mapping.ServiceType * entries.Length + i] = mapping.ID;
        return ids;
    }
}
