namespace Blueline.Desktop;

/// <summary>
/// How long a graphics card works. Its own clock tells, since the program's would count what is spent waiting for the screen.
/// </summary>
sealed unsafe class CardTimer
{
    readonly uint query = Gl.New(Gl.GenQueries);
    bool runs, isDue;

    /// <summary>The latest known; pictures for which the card had no answer yet are left out.</summary>
    public double Seconds { get; private set; }

    public void Start()
    {
        if (isDue) Take();
        if (isDue) return;
        Gl.BeginQuery(Gl.TimeElapsed, query);
        runs = true;
    }

    /// <summary>It does nothing when the timer isn't running.</summary>
    public void Stop()
    {
        if (!runs) return;
        Gl.EndQuery(Gl.TimeElapsed);
        runs = false;
        isDue = true;
    }

    // A card is some pictures behind, and who insists on the result has to wait for it.
    void Take()
    {
        uint isThere, nanoseconds;
        Gl.GetQueryObjectuiv(query, Gl.ResultAvailable, &isThere);
        if (isThere == 0) return;
        Gl.GetQueryObjectuiv(query, Gl.Result, &nanoseconds);
        Seconds = nanoseconds * 1e-9;
        isDue = false;
    }
}
