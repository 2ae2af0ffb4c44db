namespace Nimbar.Helpers;

/// <summary>Makes a call after a service's set-up, the constructor of a class, which runs once in a run of the program.</summary>
static class After<TSetup> where TSetup : class, new()
{
    public static void Call(Action call)
    {
        World.Shared<TSetup>();
        call();
    }

    public static T Call<T>(Func<T> call)
    {
        World.Shared<TSetup>();
        return call();
    }
}
