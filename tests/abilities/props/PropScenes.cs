using Blueline.Tools;

namespace Blueline.Tests;

/// <summary>What the tests of the props have in common.</summary>
static class PropScenes
{
    public static List<T> Shown<T>() where T : Component => [.. World.FindAll<T>(includeInactive: false)];

    extension(Power power)
    {
        /// <summary>Nobody thinks or steers any more, so that things stay as the test puts them.</summary>
        public Power StandStill()
        {
            foreach (var player in power.Match.StateManager.ActiveRinkPlayers)
            {
                player.Motion.ForceHalt();
                player.stateManager.Animator.Enabled = false;
            }
            return power;
        }

        public Power LetPlay()
        {
            foreach (var player in power.Match.Players) player.stateManager.Animator.Enabled = true;
            return power;
        }

        /// <summary>Fires again without waiting for the cooldown.</summary>
        public Power FireAgain()
        {
            power.Ability.CooldownTimeRemaining = 0;
            AbilityScripts.Stage(power.Caster);
            return power.Fire();
        }

        /// <summary>Plays on into the next period, in which the teams have changed ends.</summary>
        public Power ChangeEnds()
        {
            power.Match.SoundHorn().UntilState(StatePaths.InPlay, within: 60).For(0.5f);
            return power;
        }

        /// <summary>Skates a player straight along the rink for a while, whatever he would rather do.</summary>
        public void Drive(Player player, Vector2 from, float metresASecond, float seconds)
        {
            AbilityScripts.Place(player, from);
            float heading = metresASecond > 0 ? 0 : 180;
            for (float left = seconds; left > 0 && player.Motion.CurrentAnimationState <= AnimationState.Turn180; left -= 1 / 60f)
            {
                player.Motion.ForceCurrentState(heading, MathF.Abs(metresASecond), 0, 0, AnimationState.Skate);
                World.Current.Step();
            }
        }
    }
}
