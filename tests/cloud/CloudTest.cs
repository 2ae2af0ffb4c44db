using Blueline.Platform;
using Blueline.Platform.Cloud;
using Blueline.Tools;
using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;

namespace Blueline.Tests;

/// <summary>A started cloud service with a stopped clock, and a list of what the game has heard from it.</summary>
public abstract class CloudTest : WorldTest, IDisposable
{
    protected readonly List<string> Heard = [];

    TemporaryFolder? folder;

    protected CloudTest() => StartService();

    /// <summary>It outlasts a restart.</summary>
    protected TemporaryFolder Folder => folder ??= new();

    protected static Machine Machine => Composition.Platform.Machine;
    protected static LocalCloud Cloud => Composition.Platform.Cloud;

    public void Dispose()
    {
        Nimbar.PluginInterface.EnsureDestroy();
        folder?.Dispose();
    }

    /// <summary>The first call gives the game a data folder; later ones find what was kept there.</summary>
    protected void RestartOnDisk()
    {
        Restart(dataFolder: Folder.Path);
        StartService();
    }

    protected static void Become(User user)
    {
        Cloud.Steering.SwitchTo(user);
        Frames(2);
    }

    /// <summary>As the game does for a player who chooses an account by its name.</summary>
    protected static void LogIn(string name, IdentityProvider provider = IdentityProvider.Apple)
    {
        CloudServices.IdentityLoginProcessingAllowed = true;
        Cloud.TestAccounts.SignIn(provider, _ => { });
        Cloud.TestAccounts.Choose(name);
        Frames(2);
        string? id = Cloud.TestAccounts.SignedInID(provider);
        CloudServices.SignalIdentityProviderLogin((CloudServices.IdentityProvider)provider, id, name);
        Frames(3);
        CloudServices.ConfirmOrCancelSwitchAccount(doSwitch: true);
        Frames(3);
    }

    protected static void PassDays(double days)
    {
        Machine.Steering.MoveClock(TimeSpan.FromDays(days));
        Seconds(0.25f);
    }

    protected void AssertHeard(params string[] expected)
    {
        Frames(3);
        Assert.Equal(expected, Heard);
        Heard.Clear();
    }

    protected static void StartService()
    {
        Machine.Steering.StopClock();
        DataObjectManager.DebugLevel = DataObjectManager.DebugOutputLevel.Normal;
        CloudServices.ServiceStart(withOrphanedAccount: false);
        Frames();
    }
}
