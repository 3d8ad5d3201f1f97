namespace Tests.Engine;

public sealed class ColliderTests : IDisposable
{
    private readonly Host host = new(new HeadlessWindow());

    public void Dispose() => host.Dispose();

    [Fact]
    public void ARayHitsTheFirstShapeOnItsWay()
    {
        Add<BoxCollider>(new Vector3(0, 0, 10)).Size = new Vector3(2, 2, 1);
        var ball = Add<SphereCollider>(new Vector3(0, 0, 5));
        ball.Transform.LocalScale = new Vector3(2, 2, 2);
        var pill = Add<CapsuleCollider>(new Vector3(5, 0, 5));
        (pill.Height, pill.GameObject.Layer) = (3, 7);

        Assert.Equal(4, Distance(0, 0), 4);
        Assert.Equal(9.5f, Distance(0.9f, 1), 4);
        Assert.Equal(4.5f, Distance(5, 0.9f), 4);
        Assert.Equal(5, Distance(5, 1.5f), 2);
        Assert.Equal(float.NaN, Distance(5, 1.51f));
        Assert.Equal(float.NaN, Distance(5, 0, 1 << 6));
        Assert.Equal(float.NaN, Distance(0, 0, -1, 3.9f));

        static float Distance(float x, float y, int layers = -1, float most = 100) =>
            Colliders.Raycast(new Ray(new Vector3(x, y), Vector3.forward), out var hit, most, layers) ? hit.Distance : float.NaN;
    }

    [Fact]
    public void ATriggerTellsWhatComesAndGoes()
    {
        var trigger = Add<BoxCollider>(Vector3.zero);
        (trigger.IsTrigger, trigger.Transform.LocalEulerAngles) = (true, new Vector3(0, 0, 45));
        var heard = trigger.GameObject.AddComponent<Ear>().Heard;
        var ball = Add<SphereCollider>(Vector3.zero);

        // The box stands on its corner: what lies beside its face is outside, though within the same distance as the corner.
        Move(1.15f, 0);
        Move(0.9f, 0.9f);
        Move(1.15f, 0);
        Colliders.Ignore(trigger, ball, true);
        host.Step();
        Colliders.Ignore(trigger, ball, false);
        host.Step();
        ball.Enabled = false;
        host.Step();

        Assert.Equal(["in", "out", "in", "out", "in"], heard);

        void Move(float x, float y)
        {
            ball.Transform.Position = new Vector3(x, y);
            host.Step();
        }
    }

    private static T Add<T>(Vector3 place) where T : Collider, new()
    {
        var collider = new GameObject(typeof(T).Name).AddComponent<T>();
        collider.Transform.Position = place;
        return collider;
    }

    private sealed class Ear : Component, IContactHandler
    {
        public readonly List<string> Heard = [];

        public void OnContactEnter(Collider other) => Heard.Add("in");

        public void OnContactExit(Collider other) => Heard.Add("out");
    }
}
