using static ZazovaZido.GameMode.Reward;
using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

// A newcomer's first two picks are rigged: whichever card he takes unlocks a character, and the next time upgrades him.
public sealed partial class ArcadeRewardSelect
{
    public enum TutorialReward { kNone, kUnlockCharacter, kUpgradeCharater }

    /// <summary>One of these is the first character that is won.</summary>
    public int[] TutorialPlayerUnlockIDs = [7];

    GameMode.Reward? _rewardCharacter;
    TutorialReward _tutorialReward;

    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    public bool HasTutorialFinished() => HUB?.HasTutorialFinished() ?? true;
    public bool ShouldForcePlayerReward(int index) => false;

    /// <summary>Swaps the last of the rewards that give tokens to a card.</summary>
    public void ForceSelectPlayerReward(int index)
    {
        int reward = _rewards.FindLastIndex(GivesTokens);
        int card = _cards.FindIndex(widget => widget.Index == reward);
        if (card < 0) return;
        (_cards[index], _cards[card]) = (_cards[card], _cards[index]);
        LayOutWidgets();
    }

    static bool GivesTokens(GameMode.Reward reward) => reward.AdjustedRewardType == RewardTypes.Character;

    static TutorialReward DueTutorialReward()
    {
        var events = Club.Tutorials;
        if (!kFrontEndTutorialActive) return TutorialReward.kNone;
        if (events.HasEventFired(kPlayPressed) && !events.HasEventFired(kForceUnlock)) return TutorialReward.kUnlockCharacter;
        bool upgrades = events.HasEventFired(kTeamSelectPlay) && !events.HasEventFired(kForceUpgrade);
        return upgrades ? TutorialReward.kUpgradeCharater : TutorialReward.kNone;
    }

    /// <summary>It takes the place of the first reward that gives tokens, or else of the last.</summary>
    void PlantTutorialReward()
    {
        _tutorialReward = DueTutorialReward();
        if (_tutorialReward == TutorialReward.kNone || _rewards.Count == 0) return;

        bool unlocks = _tutorialReward == TutorialReward.kUnlockCharacter;
        var character = Collection.GetCollectionPlayerFromID(unlocks
            ? TutorialPlayerUnlockIDs[Rng.Range(0, TutorialPlayerUnlockIDs.Length)]
            : Collection.GetLastUnlockedOnTheListPlayerID());
        if (character is null) return;
        if (!unlocks && character.ArcadeAttributes.Level > 1)
        {
            Club.Tutorials.AddEvent(kForceUpgrade);
            Club.Tutorials.AddEvent(kCharacterUnlockedViewed2);
            Club.Save();
            return;
        }

        Collection.GetNextLevelCharacterTokensFill(character, out int tokens, out int needed);
        if (tokens >= needed)
        {
            // He has bought what the step is to give him, and its card would be worth nothing.
            RecordTutorialReward();
            return;
        }
        _rewardCharacter = new()
        {
            RewardType = RewardTypes.Character, PlayerId = character.PlayerId,
            Rarity = character.ArcadeAttributes.Rarity, Amount = needed - tokens,
        };
        int place = _rewards.FindIndex(GivesTokens);
        _rewards[place < 0 ? _rewards.Count - 1 : place] = _rewardCharacter;
    }

    void PutTutorialRewardOn(int card)
    {
        _cards[card].Owner.DestroyNow();
        _cards[card] = NewWidget(card, _rewards.IndexOf(_rewardCharacter!));
    }

    void RecordTutorialReward() =>
        Club.NoteTutorialEvent(_tutorialReward == TutorialReward.kUnlockCharacter ? kForceUnlock : kForceUpgrade);
}
