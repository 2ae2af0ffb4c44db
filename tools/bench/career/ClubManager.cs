using Blueline.Tools;
using static ZazovaZido.RewardPackSlotsManager;

namespace Blueline.Bench;

/// <summary>What the newcomer does with his club: he opens its packs, fields his best cards that may play, and plays.</summary>
/// <param name="owner">Without one, nothing is bought or promoted.</param>
sealed class ClubManager(Sitting sitting, ClubOwner? owner = null)
{
    const int PackSlots = kMatchWinSlotTypeCount + kSeasonPromotionSlotTypeCount;

    /// <summary>Whatever he draws, nobody ever takes the place of the founding line.</summary>
    public bool KeepsFounders { get; init; }

    static FranchiseTeamManager Manager => FranchiseTeamManager.Instance!;
    static Franchise Club => Manager.GetFranchise();

    /// <summary>From the arcade's hub to the club's next fixture, and back. False if he had no legal line.</summary>
    public bool PlayNext()
    {
        // He doesn't follow the club's coach, and an open step would hold the hub's offers back for ever.
        Manager.DisableTutorials = true;
        sitting.Open(MenuNames.FranchiseHub);
        TendPacks();
        owner?.UseEarnings();
        bool hasLine = KeepsFounders || FieldBestCards();
        if (hasLine)
        {
            LeagueScripts.Runner.OnTournamentPlayClicked();
            sitting.PlayMatch();
            if (LeagueScripts.League.IsNonMatchStage()) FrontEndScripts.Find<FranchiseHub>().OnNextMatchButtonPressed();
            TendPacks();
        }
        sitting.GoHome();
        return hasLine;
    }

    /// <summary>His poorest cards go when there are too many. No screen is used, so the card is asked for its price.</summary>
    public static void SellSurplus(ShownLedger ledger)
    {
        string training = EconomyController.Instance!.GetTrainingCurrency()!.ID;
        foreach (var card in Club.Cards.OrderBy(card => card.Overall).ToList())
            if (Club.HasTooManyPlayers() && Manager.SellPlayer(card)) ledger.Book(training, card.GetSalePrice());
    }

    static bool MayPlay(PlayerCard card) => !card.IsInjured() && !card.IsOutOfContract();

    /// <summary>He pays for no cure and no contract: whoever can't play makes way.</summary>
    public static bool FieldBestCards()
    {
        for (int place = 0; place < Club.Squad.Count; place++)
        {
            var playing = Club.Squad[place];
            var best = Club.Cards.Prepend(playing)
                .Where(card => MayPlay(card) && card.Position.IsGoalie() == playing.Position.IsGoalie())
                .MaxBy(card => card.Overall);
            Manager.SwapPlayers(playing, best);
        }
        return Club.Squad.TrueForAll(MayPlay);
    }

    void TendPacks()
    {
        sitting.Settle();
        for (int slot = 0; slot < PackSlots; slot++)
        {
            if (StateOf(slot) != RewardPackSlot.SlotState.ReadyToOpen) continue;
            FrontEndScripts.Find<RewardPackSlotsManager>().ReadyToOpenPackSlotIndexPressed(slot);
            sitting.Settle();
        }
        for (int slot = PackSlots - 1; slot >= 0 && TimerSlot == NoSlot; slot--)
            if (StateOf(slot) == RewardPackSlot.SlotState.Locked) UnlockItemInSlot(slot);
    }
}
