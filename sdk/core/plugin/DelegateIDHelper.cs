namespace Nimbar.Helpers;

/// <summary>Counts the IDs by which the library names a callback.</summary>
public static class DelegateIDHelper
{
    public static int GenerateID()
    {
        var session = PluginSession.Current;
        int id = session.NextCallbackID;
        session.NextCallbackID = id == int.MaxValue ? 0 : id + 1;
        return id;
    }
}
