namespace ZazovaZido;

/// <summary>The front of the analytics. There is no service behind it yet, so it only writes to the log.</summary>
public static class Metrics
{
    public enum UsageGoal
    {
        Dummy = 0, TutorialStartMatch = 1, FTF_CompleteMatch = 10, FTF_EnterRound2Match = 16, FTF_CompleteRound2Match = 17,
        CompleteMatch3 = 21,
    }

    public static void LogUsageGoal(UsageGoal goal) => Log.Info("Logged Usage Goal: " + goal);

    public static void GenericException(string message)
    {
        if (UserSettingsAccessor.SendStats) Log.Info("Reported exception: " + message);
    }
}
