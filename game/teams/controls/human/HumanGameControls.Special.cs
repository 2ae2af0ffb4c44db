using static ZazovaZido.ArcadeSpecialAbility;

namespace ZazovaZido;

// Whose ability the special button fires: not always that of the skater who is steered.
public sealed partial class HumanGameControls
{
    (Player? Player, float Until) shownBefore;

    /// <summary>
    /// Whoever presses has seen whose power was on the button a moment ago, and means that one. But when the puck has come to
    /// somebody since whose own power is ready, he may have waited for just that.
    /// </summary>
    Player? MeantForPower => SpecialButton.Player is var shown && shownBefore.Player?.specialAbility is { IsTriggerable: true }
        && PressIntent.HasNotSeen(shownBefore.Until)
        && (shown != Match.PossessionPlayer || shown?.specialAbility is not { IsTriggerable: true }) ? shownBefore.Player : shown;

    static PlayerSpecialAbility? AbilityOf(Player? player) => player is { IsGoalieOrExtra: false } ? player.specialAbility : null;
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
        if (ActionTriggered(ActionNames.SpecialPress))
        {
            HumanController.SpecialPress(MeantForPower);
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

        shownBefore = (SpecialButton.Player, Time.Now);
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
