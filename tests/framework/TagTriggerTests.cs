namespace Tests.Framework;

public sealed class TagTriggerTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());
    private readonly List<string> heard = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void Reports_who_comes_leaves_and_vanishes()
    {
        var trigger = Trigger();
        Shape("Debris");
        var (walker, sleeper) = (Shape("walker"), Shape("sleeper"));
        host.Step();
        walker.Transform.Position = new Vector3(5, 0, 0);
        host.Step();
        sleeper.SetActive(false);
        for (var frame = 0; frame < 70; frame++)
            host.Step();

        Assert.Equal(["+walker", "+sleeper", "-walker", "-sleeper"], heard);
        Assert.Empty(trigger.inTrigger);
    }

    [Fact]
    public void Goes_after_its_only_report()
    {
        var trigger = Trigger();
        trigger.oneShot = true;
        Shape("first");
        host.Step();
        Shape("second");
        host.Step();
        Assert.Equal(["+first"], heard);
        Assert.False(trigger.Exists());
    }

    private TagTrigger Trigger()
    {
        var trigger = new GameObject("Trigger").AddComponent<TagTrigger>();
        trigger.GameObject.AddComponent<BoxCollider>().IsTrigger = true;
        trigger.onTriggered2 += other => heard.Add($"+{other.Name}");
        trigger.onExited2 += other => heard.Add($"-{other.Name}");
        return trigger;
    }

    private static GameObject Shape(string name)
    {
        var shape = new GameObject(name) { Tag = name };
        shape.AddComponent<SphereCollider>();
        return shape;
    }
}
