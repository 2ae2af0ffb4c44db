using Nimbar.Identity;

namespace ZazovaZido;

/// <summary>Tells the identity provider that the game is in use, by which it counts installs.</summary>
public sealed class FacebookInstallTracking : Singleton<FacebookInstallTracking>
{
    protected override void Established()
    {
        Listen(World.Current.OnApplicationPaused, paused =>
        {
            if (!paused) ReportActivation();
        });
        ReportActivation();
    }

    static void ReportActivation()
    {
        var client = FacebookClient.Current;
        if (client.IsInitialised) client.ActivateApp();
        else client.Initialise(client.ActivateApp);
    }
}
