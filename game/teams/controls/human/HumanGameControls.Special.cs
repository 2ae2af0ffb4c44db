using static ZazovaZido.ArcadeSpecialAbility;

namespace ZazovaZido;

// Whose ability the special button fires: not always that of the skater who is steered.
public sealed partial class HumanGameControls
{
    /// <summary>Whose power one could fire.</summary>
    SeenPlayer readyAsSeen;

    /// <summary>He who gets the puck with his own power ready may have waited for just that.</summary>
    Player? MeantForPower => SpecialButton.Player is var shown && IsReady(shown) && shown == Match.PossessionPlayer
        ? shown : readyAsSeen.Meant ?? shown;

    static PlayerSpecialAbility? AbilityOf(Player? player) => player is { IsGoalieOrExtra: false } ? player.specialAbility : null;
    static bool IsReady(Player? player) => AbilityOf(player) is { IsTriggerable: true };
    static AbilityGroup GroupOf(PlayerSpecialAbility ability) => ability.ArcadeSpecialAbility?.Group ?? AbilityGroup.Shooter;

    void FollowCooldowns()
    {
        Listen(Match.OnSpecialCooldownStart, player => ButtonOf(player)?.StartCooldown());
        Listen(Match.OnSpecialCooldownFinish, player => ButtonOf(player)?.FinishCooldown());

        SpecialButton? ButtonOf(Player player) => player == SpecialButton.Player ? SpecialButton : null;
    }

    void ReadSpecialButton()
    {
        if (DisableSpecialAbility) return;
        readyAsSeen.Show(IsReady(SpecialButton.Player) ? SpecialButton.Player : null);
        if (ActionTriggered(ActionNames.SpecialPress))
        {
            // While the own goalie holds the puck, no power is offered, and none comes.
            var meant = SpecialButton.Player is null ? null : MeantForPower;
            HumanController.SpecialPress(meant);

            // Most powers come when the button is let go, and by then it may show another.
            readyAsSeen = new(meant);
            OnActionTriggeredSpecial.Raise();
        }
        if (!ActionTriggered(ActionNames.SpecialRelease)) return;
        HumanController.SpecialRelease(MeantForPower);
        OnActionTriggeredSpecial.Raise();
    }

    void UpdateSpecialAbility()
    {
        var player = DisableSpecialAbility ? null : ChooseAbilityPlayer();
        if (AbilityOf(player) is not { } ability || player!.stateManager.SpecialAbilityInProgress)
        {
            SetVisibleActions(PanelNames.SpecialAbility, false);

            // A key still reaches the hidden button, and would fire the power that was last on it.
            if (AbilityOf(player) is null) SpecialButton.Player = null;
            return;
        }
        SetVisibleActions(PanelNames.SpecialAbility, ability.IsCompletelyPossible);
        SpecialButton.FillImage.FillAmount = 1 - ability.CooldownTimeRemainingNormalised;
        SpecialButton.Saturate = !ability.IsCooldownFinished;
        if (player == SpecialButton.Player) return;

        SpecialButton.Player = player;
        SpecialButton.PlayerImage.Sprite = PlayerCollectionController.Instance?.GetSpriteFromPlayerID(player.playerData.PlayerId);
        SpecialButton.PlayerImage.Enabled = SpecialButton.PlayerImage.Sprite is not null;
        SpecialButton.PlayerImage.Wear(player.team.teamData.GetKit2DMaterial());
        foreach (var image in SpecialButton.GroupImages) image.Sprite = SpecialAbilityGroupSprites[(int)GroupOf(ability)];
        SpecialButton.ShowWhetherReady();
    }

    Player? ChooseAbilityPlayer()
    {
        if (Controlled is not null && Controlled == Match.PossessionPlayer) return Controlled;
        if (AbilityOf(Controlled) is not { IsCompletelyPossible: true, IsTriggerable: true } own)
            return GetBackupSpecialAbilityPlayer(false);
        return GroupOf(own) == AbilityGroup.Defender ? Controlled : GetBackupSpecialAbilityPlayer(true);
    }

    /// <summary>
    /// The nearest ready defender; else the steered skater if he can; else the nearest who is ready, or the next to be.
    /// </summary>
    Player? GetBackupSpecialAbilityPlayer(bool controlledPlayerCanTrigger)
    {
        const int ReadyDefender = 0, Ready = 1, CoolingDown = 2;
        Player? best = null;
        (int Kind, float Measure) bestRank = (int.MaxValue, 0);
        foreach (var player in Team.ActiveRinkPlayers)
        {
            if (AbilityOf(player) is not { IsCompletelyPossible: true } ability) continue;
            var rank = ability.IsTriggerable
                ? (GroupOf(ability) == AbilityGroup.Defender ? ReadyDefender : Ready,
                    Vector2.DistanceSquared(player.RinkPosition, Match.Puck.RinkPosition))
                : (CoolingDown, ability.CooldownTimeRemaining);
            if (rank.CompareTo(bestRank) < 0)
            {
                best = player;
                bestRank = rank;
            }
        }
        return controlledPlayerCanTrigger && bestRank.Kind != ReadyDefender ? Controlled : best;
    }
}
