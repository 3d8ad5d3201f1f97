using System.Collections;

namespace Tests.Engine;

public sealed class LifecycleTests : IDisposable
{
    private static readonly List<string> Heard = [];
    private readonly Host host = new(new HeadlessWindow());

    public LifecycleTests() => Heard.Clear();

    public void Dispose() => host.Dispose();

    private sealed class Witness : Component
    {
        public Witness? Other;
        public int[] Numbers = [];
        [NotStored] public int Private = 1;
        public bool HidesItself;

        protected internal override void OnCreated()
        {
            Hear("created");
            if (HidesItself)
                GameObject.SetActive(false);
        }

        protected internal override void OnEnabled() => Hear("enabled");
        protected internal override void OnFirstStep() => Hear("first");
        protected internal override void OnStep() => Hear("step");
        protected internal override void OnLateStep() => Hear("late");
        protected internal override void OnDisabled() => Hear("disabled");
        protected internal override void OnDestroyed() => Hear("destroyed");

        private void Hear(string what) => Heard.Add($"{Name} {what}");
    }

    [Fact]
    public void HooksComeInTheirOrder()
    {
        var first = new GameObject("a", typeof(Witness));
        Assert.Equal(["a created", "a enabled"], Take());

        host.Step();
        Assert.Equal(["a first", "a step", "a late"], Take());

        first.SetActive(false);
        host.Step();
        first.SetActive(true);
        Assert.Equal(["a disabled", "a enabled"], Take());

        EngineObject.Destroy(first);
        Assert.False(first.Exists());
        Assert.Empty(Take());
        host.Step();
        Assert.Equal(["a disabled", "a destroyed"], Take());
    }

    [Fact]
    public void AnInactiveTreeWakesAsAWholeWhenItIsSwitchedOn()
    {
        var parent = new GameObject("p");
        parent.SetActive(false);
        var child = new GameObject("c");
        child.Transform.SetParent(parent.Transform);
        child.AddComponent<Witness>();
        var quiet = new GameObject("q");
        quiet.Transform.SetParent(parent.Transform);
        quiet.AddComponent<Witness>().HidesItself = true;
        Assert.Empty(Take());
        Assert.True(child.ActiveSelf);
        Assert.False(child.ActiveInHierarchy);

        parent.SetActive(true);
        Assert.Equal(["c created", "q created", "c enabled"], Take());
    }

    [Fact]
    public void CopiesPointToTheirOwnParts()
    {
        var original = new GameObject("o", typeof(Witness));
        var part = new GameObject("part", typeof(Witness));
        part.Transform.SetParent(original.Transform);
        var outside = new GameObject("x", typeof(Witness)).GetComponent<Witness>()!;
        var witness = original.GetComponent<Witness>()!;
        witness.Other = part.GetComponent<Witness>();
        witness.Numbers = [1, 2];
        witness.Private = 7;
        part.GetComponent<Witness>()!.Other = outside;

        var copy = EngineObject.Instantiate(witness);
        Assert.Equal("o(Clone)", copy.Name);
        Assert.Same(copy.Transform.GetChild(0).GetComponent<Witness>(), copy.Other);
        Assert.Same(outside, copy.Other!.Other);
        Assert.Equal([1, 2], copy.Numbers);
        Assert.NotSame(witness.Numbers, copy.Numbers);
        Assert.Equal(1, copy.Private);
    }

    [Fact]
    public void ANewSceneWakesOnlyAfterTheOldOneIsGone()
    {
        var template = new GameObject("new", false, null);
        template.AddAsleep(typeof(Witness));
        SceneManager.Source = name => name == "next" ? [template] : null;
        try
        {
            var survivor = new GameObject("kept", typeof(Witness));
            SceneManager.KeepAcrossLoads(survivor);
            _ = new GameObject("old", typeof(Witness));
            host.Step();
            Take();
            SceneManager.SceneUnloaded += _ => Heard.Add("unloaded");

            Assert.Throws<ArgumentException>(() => SceneManager.Load("nowhere"));
            var load = SceneManager.Load("next");
            load.AllowActivation = false;
            host.Step();
            Assert.Equal(0.9f, load.Progress);
            load.AllowActivation = true;
            Take();
            host.Step();
            Assert.True(load.IsDone);
            Assert.Equal(
                ["kept step", "old step", "kept late", "old late", "old disabled", "old destroyed", "unloaded", "new created", "new enabled"], Take());
            Assert.True(survivor.Exists());
        }
        finally
        {
            SceneManager.Source = Resources.Scene;
        }
    }

    [Fact]
    public void ASceneThatNobodyWaitsForPausesWhenAFrameIsSpent()
    {
        SceneManager.Source = static _ => Read();
        try
        {
            Clock.Budget = TimeSpan.Zero;
            var load = SceneManager.LoadAsync("slow", LoadMode.Additive);
            for (var frame = 0; frame < 3; frame++)
            {
                Assert.Null(SceneManager.Get("slow"));
                host.Step();
            }
            Assert.True(load.IsDone);
            Assert.Equal(["first", "second"], SceneManager.Get("slow")!.Roots.Select(static root => root.Name));
            var quick = SceneManager.Load("quick", LoadMode.Additive);
            host.Step();
            Assert.True(quick.IsDone);
        }
        finally
        {
            SceneManager.Source = Resources.Scene;
        }

        static IEnumerable<GameObject?> Read()
        {
            yield return null;
            yield return new GameObject("first", false, null);
            yield return null;
            yield return new GameObject("second", false, null);
        }
    }

    [Fact]
    public void WaitingForTheDisplayTakesNoTimeFromASceneOnItsWay()
    {
        using var slow = new Host(new SlowDisplay());
        SceneManager.Source = static _ => Enumerable.Repeat<GameObject?>(null, 20).Append(new GameObject("root", false, null));
        try
        {
            Clock.Budget = SlowDisplay.Beat / 2;
            var load = SceneManager.LoadAsync("long", LoadMode.Additive);
            slow.Step();
            Assert.True(load.IsDone);
        }
        finally
        {
            SceneManager.Source = Resources.Scene;
        }
    }

    /// <summary>Else the next game in this process would take it for its own, and nobody would step it.</summary>
    [Fact]
    public void WhatComesBackAtTheEndGoesToo()
    {
        SceneManager.KeepAcrossLoads(new GameObject("user", typeof(ServiceUser)));
        Assert.True(Service.IsThere);
        host.Dispose();
        Assert.False(Service.IsThere);
    }

    private sealed class Service : Component
    {
        private static Service? inst;

        public static Service Inst => inst.Exists() ? inst : new GameObject("service").AddComponent<Service>();

        public static bool IsThere => inst.Exists();

        protected internal override void OnCreated() => SceneManager.KeepAcrossLoads((inst = this).GameObject);
    }

    private sealed class ServiceUser : Component
    {
        protected internal override void OnCreated() => _ = Service.Inst;

        protected internal override void OnDestroyed() => _ = Service.Inst;
    }

    private sealed class SlowDisplay : HeadlessWindow
    {
        public static readonly TimeSpan Beat = TimeSpan.FromMilliseconds(100);

        public override void Show(DrawnFrame frame) => Thread.Sleep(Beat);
    }

    [Fact]
    public void OneListenersFaultConcernsNobodyElse()
    {
        SceneManager.Source = static _ => [];
        try
        {
            SceneManager.SceneUnloaded += static _ => throw new InvalidOperationException();
            SceneManager.SceneUnloaded += static scene => Heard.Add($"{scene.Name} has gone");
            SceneManager.Load("next");
            host.Step();
        }
        finally
        {
            SceneManager.Source = Resources.Scene;
        }
        Application.Closing += static () => throw new InvalidOperationException();
        Application.Quitting += static () => throw new InvalidOperationException();
        Application.Quitting += static () => Heard.Add("the end");
        host.Window.CloseRequested = true;
        host.Step();
        Assert.False(host.IsRunning);
        host.Dispose();
        Assert.Equal(["Empty has gone", "the end"], Heard.Where(static said => said != "next has gone"));
    }

    [Fact]
    public void ALoopOverNoTimeTakesATurnAFrame()
    {
        var turns = 0;
        new GameObject("loop").AddComponent<Witness>().StartRoutine(Turn());
        host.Step();
        host.Step();
        Assert.Equal(3, turns);

        IEnumerator Turn()
        {
            while (turns++ < 100)
                yield return new WaitForSeconds(0);
        }
    }

    [Fact]
    public void ContinuationsWaitForTheNextFrame()
    {
        var turns = 0;
        async Task Loop()
        {
            while (turns < 3)
            {
                turns++;
                await Task.Yield();
            }
        }
        _ = Loop();
        Assert.Equal(1, turns);
        host.Step();
        Assert.Equal(2, turns);
        host.Step();
        Assert.Equal(3, turns);
        // The test runner waits for everything that was posted.
        host.Step();
    }

    private static string[] Take()
    {
        string[] taken = [.. Heard];
        Heard.Clear();
        return taken;
    }
}
