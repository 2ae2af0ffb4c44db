using System.Diagnostics;

namespace Blueline.Tests;

public class KillTests
{
    /// <summary>Of the bench's sections, the second with random input in the whole game.</summary>
    [Theory]
    [InlineData("kills", 3, "whole state: 3 kills")]
    [InlineData("restarts", 2, "started again: 2 times")]
    public void AGameThatIsKilledGoesOnWithAllThatBelongsTogether(string section, int kills, string outcome)
    {
        string bench = typeof(KillTests).Assembly.Location.Replace("Blueline.Tests", "Blueline.Bench");
        using var run = Process.Start(new ProcessStartInfo("dotnet", [bench, section, $"{kills}"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            // The killed ones could not take away what .NET keeps in the temporary folder for debuggers.
            Environment = { ["DOTNET_EnableDiagnostics"] = "0" },
        })!;
        Assert.Equal("", run.StandardError.ReadToEnd());
        Assert.Contains(outcome, run.StandardOutput.ReadToEnd());
    }
}
