using Nimbar.Native;
using static Nimbar.Helpers.EventManager;
using static Nimbar.Native.Social.Services.ScoresService.Achievement;

namespace Nimbar.Social.Services;

public sealed partial class ScoresService
{
    /// <summary>Something that a player can achieve, and how far they have got.</summary>
    public sealed class Achievement(ScoresService scoresService, string achievementName)
    {
        /// <summary>Progress is reported, to each achievement's own listeners too, from the first use of this class on.</summary>
        public sealed class ClassEvents
        {
            public readonly Event<Achievement, int> OnProgressChange = new();
            public readonly Event<Achievement> OnComplete = new();

            public ClassEvents()
            {
                RegisterEvent<int, nint, int>(EventID.Social_OnAchievementProgress, (serviceType, name, percent) =>
                {
                    if (Find(serviceType, name) is not { } achievement) return;
                    achievement.OnProgressChange.Raise(percent);
                    OnProgressChange.Raise(achievement, percent);
                });
                RegisterEvent<int, nint>(EventID.Social_OnAchievementComplete, (serviceType, name) =>
                {
                    if (Find(serviceType, name) is not { } achievement) return;
                    achievement.OnComplete.Raise();
                    OnComplete.Raise(achievement);
                });
            }

            static Achievement? Find(int serviceType, nint name) => SocialServices.GetScoresService((ServiceType)serviceType)
                ?.GetAchievement(PluginHelpers.MarshalFromUTF8Bytes(name) ?? "");
        }

        public static ClassEvents Events => World.Shared<ClassEvents>();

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
