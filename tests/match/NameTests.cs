using System.Reflection;
using TollmarkGameControls;

namespace Blueline.Tests;

public class NameTests
{
    [Theory]
    [InlineData(typeof(StatePaths))]
    [InlineData(typeof(StateNames))]
    [InlineData(typeof(PanelNames))]
    [InlineData(typeof(ActionNames))]
    public void EveryDeclaredNameLeadsSomewhere(Type names)
    {
        var match = Play.Match(options: Hands.HumanAtHome).For(0.1f);
        var declared = names.GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => (string)field.GetValue(null)!);
        var controls = World.Find<GameControls>()!;
        Func<string, bool> resolves = names.Name switch
        {
            nameof(StatePaths) => path => match.StateManager.StateMachine[path] is not null,
            nameof(StateNames) => name => name is StateNames.Exit or StateNames.FromRoot || Machines.Any(machine =>
                match.StateManager.StateMachine[$"{machine}{name}"] is not null),
            nameof(PanelNames) => name => controls.Owner.Named(name) is not null,
            _ => name => Unbound.Contains(name) || controls.ButtonPanels.Any(panel => ActionsOf(panel).Contains(name)),
        };
        Assert.All(declared, name => Assert.True(resolves(name), $"{names.Name}.{name} leads nowhere"));
    }

    static string[] Machines =>
        ["", $"{StatePaths.Period}.", $"{StatePaths.OutOfPlay}.", $"{StatePaths.Shootout}.", $"{StatePaths.PostMatch}."];

    /// <summary>The controls understand these, but the game's layout has no button for them.</summary>
    static string[] Unbound => [ActionNames.LongPass, ActionNames.PullGoalie];

    static IEnumerable<string> ActionsOf(ActionButtonPanel panel) => panel.PhysicalButtons.Select(key => key.ActionIdentifier);
}
