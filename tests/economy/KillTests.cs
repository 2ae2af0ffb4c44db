using System.Diagnostics;

namespace Blueline.Tests;

public class KillTests
{
    [Fact]
    public void AGameKilledWhileItBuysAndSavesLeavesNoPriceWithoutItsGoods()
    {
        string bench = typeof(KillTests).Assembly.Location.Replace("Blueline.Tests", "Blueline.Bench");
        using var run = Process.Start(new ProcessStartInfo("dotnet", [bench, "kills", "3"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        Assert.Equal("", run.StandardError.ReadToEnd());
        Assert.Contains("whole state: 3 kills", run.StandardOutput.ReadToEnd());
    }
}
