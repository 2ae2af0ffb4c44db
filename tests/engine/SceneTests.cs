using Blueline.Tools;

namespace Blueline.Tests;

public class SceneTests : WorldTest
{
    sealed class Diary(string name, List<string> lines, StepOrder order = StepOrder.Others) : Component
    {
        public Action? OnStep;

        protected override StepOrder Order => order;
        protected override void Created() => lines.Add(name + " created");
        protected override void WhenEnabled() => lines.Add(name + " enabled");
        protected override void Started() => lines.Add(name + " started");
        protected override void PhysicsStep() => lines.Add(name + " physics");
        protected override void LateStep() => lines.Add(name + " late");
        protected override void WhenDisabled() => lines.Add(name + " disabled");
        protected override void Destroyed() => lines.Add(name + " destroyed");

        protected override void Step()
        {
            lines.Add(name + " step");
            OnStep?.Invoke();
        }
    }

    sealed class Runner : Component;

    sealed class Seeker : Component
    {
        public Runner? Found;

        protected override void Created() => Found = World.Find<Runner>();
    }

    readonly List<string> lines = [];

    void Expect(string since)
    {
        Assert.Equal(since, string.Join(", ", lines));
        lines.Clear();
    }

    [Fact]
    public void ALifeFromAnInactiveCopyToItsDestruction()
    {
        var copy = new Template(() => New("Parent", new Diary("parent", lines), new Diary("off", lines) { Enabled = false },
            New("Child", new Diary("child", lines, StepOrder.Players)),
            New("Hidden", new Diary("hidden", lines)).Inactive()).Inactive()).Copy();
        Frames();
        Expect("");
        copy.SetActive(true);
        Expect("parent created, parent enabled, off created, child created, child enabled");
        Frames();
        Expect("parent started, child started, child physics, parent physics, child step, parent step, parent late, child late");
        copy.SetActive(false);
        copy.SetActive(true);
        Expect("parent disabled, child disabled, parent enabled, child enabled");
        copy.DestroyNow();
        Expect("parent disabled, child disabled, parent destroyed, off destroyed, child destroyed");
        Assert.False(copy.Exists());
    }

    [Fact]
    public void WhatIsActivatedInAStepHasItsLateStepBeforeItIsSeenAndWhatIsDeactivatedStopsAtOnce()
    {
        var newcomer = World.Spawn(New("New", new Diary("new", lines)).Inactive());
        var first = new Diary("first", lines);
        var old = World.Spawn(New("Old", first, new Diary("second", lines)));
        Frames();
        first.OnStep = () => { newcomer.SetActive(true); old.SetActive(false); };
        lines.Clear();
        Frames();
        Expect("first physics, second physics, first step, new created, new enabled, first disabled, second disabled, "
            + "new started, new late");
    }

    [Fact]
    public void AFaultIsLoggedWithItsPathAndTheFrameGoesOnUnlessTheWorldIsStrict()
    {
        World.Spawn(New("Rink", New("Lamp", new Diary("bad", lines) { OnStep = () => throw new InvalidOperationException() }),
            new Diary("good", lines, StepOrder.Screens)));
        World.Current.Strict = false;
        Frames();
        Assert.Contains("good step", lines);
        Assert.Contains("Rink/Lamp", Assert.Single(Logged).Text);
        World.Current.Strict = true;
        Assert.Throws<InvalidOperationException>(() => Frames());
    }

    [Fact]
    public void ASearchSkipsHiddenChildrenButNotAHiddenRoot()
    {
        Runner hidden = new(), shown = new();
        var root = World.Spawn(New("Root", New("a", New("b", hidden)).Inactive(), New("c", shown)).Inactive());
        Assert.Equal([shown], root.AllBelow<Runner>());
        Assert.Equal([hidden, shown], root.AllBelow<Runner>(includeInactive: true));
        Assert.Same(hidden.Owner, root.Child("a/b"));
        Assert.Null(root.Child("b"));
        Assert.Null(World.Find<Runner>());
    }

    [Fact]
    public void ReparentingKeepsEitherTheLocalOrTheWorldPose()
    {
        var parent = New("Parent").At(10, 0, 0).Turned(0, 90, 0).Scaled(2);
        SceneObject local = New("Local").At(0, 0, 1), world = New("World").At(0, 0, 1);
        local.SetParent(parent);
        world.SetParent(parent, keepWorldPose: true);
        Assert.Equal(0, Vector3.Distance(new(12, 0, 0), local.Position), 1e-5f);
        Assert.Equal(0, Vector3.Distance(new(0, 0, 2), world.TransformPoint(Vector3.UnitZ)), 1e-5f);
    }

    [Fact]
    public void ARoutineBeginsInsideItsStartWaitsInGameTimeAndEndsWithItsObject()
    {
        IEnumerator<Wait> Inner() { lines.Add("inner"); yield break; }
        IEnumerator<Wait> Outer()
        {
            yield return Wait.For(Inner());
            lines.Add("outer");
            yield return Wait.Seconds(0.49f);
            lines.Add("later");
            yield return Wait.NextFrame;
            lines.Add("never");
        }
        var runner = World.Spawn(New("Runner")).Add(new Runner { Enabled = false });
        runner.Run(Outer());
        Expect("inner, outer");
        Time.Scale = 0;
        Seconds(1);
        Time.Scale = 1;
        Frames(29);
        Expect("");
        Frames();
        Expect("later");
        runner.Owner.SetActive(false);
        runner.Owner.SetActive(true);
        Frames(2);
        Expect("");
    }

    [Fact]
    public void StoppingARoutineStopsTheOneItWaitsFor()
    {
        static IEnumerator<Wait> Only(Wait wait) { yield return wait; }
        var runner = World.Spawn(New("Runner")).Add(new Runner());
        var inner = runner.Run(Only(Wait.Seconds(1)));
        runner.Run(Only(Wait.For(inner))).Stop();
        Assert.False(inner.IsRunning);
    }

    [Fact]
    public void RepeatingCallsOutliveTheStoppingOfRoutinesButNotTheirOwner()
    {
        var runner = World.Spawn(New("Runner")).Add(new Runner());
        runner.Repeat(() => lines.Add("call"), 0, 1);
        runner.StopRoutines();
        runner.Owner.Destroy(afterSeconds: 2.5f);
        Seconds(5);
        Expect("call, call, call");
    }

    [Fact]
    public void ARaiseSkipsWhoWasRemovedAndWhoWasAddedMeanwhile()
    {
        var whistle = new Event();
        whistle.Add("first", () =>
        {
            lines.Add("first");
            whistle.Remove("first");
            whistle.Remove("second");
            whistle.Add("new", () => lines.Add("new"));
        });
        whistle.Add("second", () => lines.Add("second"));
        whistle.Add("third", () => lines.Add("third"));
        whistle.Raise();
        whistle.Raise();
        Expect("first, third, third, new");
    }

    [Fact]
    public void ALoadedSceneReplacesAllButWhatLastsAndIsAnnouncedBeforeItStarts()
    {
        SceneObject old = World.Spawn(New("Old")), lasting = New("Lasting");
        lasting.KeepAcrossScenes();
        Assets.AddScene("Stadium", () => [New("Stadium", new Diary("stadium", lines))]);
        World.Current.Scenes.OnLoaded.Add(this, scene => lines.Add(scene.Name + " loaded"));
        var load = World.Current.Scenes.Load("Stadium");
        Frames();
        Assert.Equal(["stadium created", "stadium enabled", "Stadium loaded", "stadium started"], lines[..4]);
        Assert.Equal((true, false, true, "Stadium"), (load.IsDone, old.Exists(), lasting.Exists(), World.ActiveScene.Name));
    }

    [Fact]
    public void AScenesFirstRootFindsItsLastWhenItIsCreated()
    {
        var seeker = new Seeker();
        var runner = new Runner();
        Assets.AddScene("Stadium", () => [New("First", seeker), New("Last", runner)]);
        World.Current.Scenes.Load("Stadium");
        Frames();
        Assert.Same(runner, seeker.Found);
    }

    [Fact]
    public void ATapShorterThanAFrameIsStillOnePressAndOneRelease()
    {
        Input.Feed.Press(Key.Space);
        Input.Feed.Release(Key.Space);
        for (int frame = 0; frame < 3; frame++)
        {
            Frames();
            lines.Add(Input.WentDown(Key.Space) ? "down" : Input.WentUp(Key.Space) ? "up" : "-");
        }
        Expect("down, up, -");
    }

    [Fact]
    public void ALinkInADataFolderLeadsNoFileOutsideButTheFolderMayBeLinked()
    {
        using var outside = new TemporaryFolder();
        using var folder = new TemporaryFolder();
        string profile = Path.Combine(outside.Path, "profile"), data = Path.Combine(folder.Path, "data");
        File.WriteAllText(profile, "the player's");
        Directory.CreateDirectory(Path.Combine(folder.Path, "moved", "cache"));
        Directory.CreateSymbolicLink(data, Path.Combine(folder.Path, "moved"));
        File.CreateSymbolicLink(Path.Combine(data, "preferences.json.new"), profile);
        File.CreateSymbolicLink(Path.Combine(data, "cache", "portrait.png"), profile);
        Directory.CreateSymbolicLink(Path.Combine(data, "blobs"), outside.Path);

        using var folderLock = new DataFolderLock(data);
        Restart(dataFolder: data);
        Preferences.SetInt("count", 3);
        Assert.True(Preferences.Flush());
        Assert.Equal("the player's", File.ReadAllText(profile));
        Assert.Equal(["cache", "preferences.json", "running.lock"],
            Directory.GetFileSystemEntries(data).Select(Path.GetFileName).Order());
        Assert.Empty(Directory.GetFileSystemEntries(Path.Combine(data, "cache")));
        Restart(dataFolder: data);
        Assert.Equal(3, Preferences.GetInt("count"));
    }

    [Fact]
    public void PreferencesSurviveARestartAndADamagedFileIsKeptAside()
    {
        using var folder = new TemporaryFolder();
        Restart(dataFolder: folder.Path);
        Preferences.SetInt("count", 3);
        Assert.True(Preferences.Flush());
        Restart(dataFolder: folder.Path);
        var scanner = File.Open(Path.Combine(folder.Path, "preferences.json"), FileMode.Open, FileAccess.Read, FileShare.None);
        new Thread(() =>
        {
            Thread.Sleep(30);
            scanner.Dispose();
        }).Start();
        Assert.Equal(3, Preferences.GetInt("count"));

        File.WriteAllText(Path.Combine(folder.Path, "preferences.json"), "{ half");
        Restart(dataFolder: folder.Path);
        Assert.Equal(7, Preferences.GetInt("count", 7));
        Assert.Equal("{ half", File.ReadAllText(Path.Combine(folder.Path, "preferences.json.damaged")));
        Assert.Contains(Logged, line => line.Text.Contains("damaged"));
    }
}
