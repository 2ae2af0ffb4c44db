namespace ZazovaZido;

/// <summary>Has a player show his own taunt, and tells the match when it begins and ends.</summary>
public sealed class PlayerPlayableTauntBehaviour : PlayerPlayablePoseBehaviour
{
    public override void OnPause()
    {
        if (Player is { } player)
        {
            // What he shows next may need it, as the guitar does.
            player.Stick?.SetActive(true);
            player.Match.OnTauntFinish.Raise(player);
        }
        base.OnPause();
    }

    protected override void Command(Player player)
    {
        var definition = player.playerData;
        player.stateManager.StartIdle(AvoidanceOption.AllNormal);
        ShowState(player, definition.TauntAnimationState);
        player.Motion.SetAnimationVariant(definition.TauntAnimationVariant);
        player.Stick?.SetActive(!definition.TauntDisableStick);
        player.Match.OnTaunt.Raise(player);
        PlaceBody(player);
    }
}

/// <summary>A player taunts.</summary>
public sealed class PlayerPlayableTauntClip : PlayerPlayableClip<PlayerPlayableTauntBehaviour>;
