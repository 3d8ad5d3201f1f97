using System.Collections;

/// <summary>
/// A rope bridge that sags under those who cross it. Its shape is a formula; what carries the bodies are unseen platforms that follow it.
/// </summary>
public partial class Bridge : TagTrigger
{
    private const int PlatformLayer = 25;
    private const float CaptureAbove = 0.25f;
    private const float CaptureBelow = 0.75f;
    private const float FastestRise = 5;

    public float width = 10;

    /// <summary>It sags by half of that at most.</summary>
    public float height = 4;
    public Equation equation;

    /// <summary>How far the empty bridge sags.</summary>
    public float selfSag = 0.5f;
    public float displacementFactor = 1;
    public float massCap = 1;
    public float flatDist = 0.8f;
    public float rollSpeed = 0.5f;
    public float rollMagnitude = 1;
    public float rollFrequency = 1;

    /// <summary>How fast a body makes itself felt, and how fast the bridge forgets it, in parts a second.</summary>
    public float downSpeed = 4;
    public float upSpeed = 2;

    private readonly List<ContactBody> contactBodies = [];
    private readonly List<Transform> invisiblePlatforms = [];

    public enum Equation
    {
        ContactSine = 0,
        RollingSine = 1,
    }

    public DynamicSurface surface { get; private set; } = new ContactSineSurface();

    /// <summary>Some layers pass through each other.</summary>
    public bool CanCollideWithLayer(GameObject go)
    {
        var (other, own) = (go.Layer, GameObject.Layer);
        return other is not (PlatformLayer or 8) && own != 8
            && (other == 11 ? own != 12 : own != 9)
            && (other == 26 ? own != 27 : own != 28);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        surface = equation == Equation.ContactSine
            ? new ContactSineSurface { sagLimit = -height / 2, displacementFactor = displacementFactor, massCap = massCap, gravitySagDist = selfSag }
            : new RollingSineSurface { limit = -height / 2, speed = rollSpeed, magnitude = rollMagnitude, frequency = rollFrequency };
        (surface.flatDist, surface.worldOffsetToCenter, surface.contactBodies) = (flatDist, Transform.Position, contactBodies);
        (surface.halfWidth, surface.inverseHalfWidth) = (width / 2, 2 / width);
        if (GetComponent<BoxCollider>() is { } box)
            (box.Center, box.Size) = (Vector3.zero, new Vector3(width, height, 2));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartRoutine(Carry());
    }

    protected override void OnTagEnter(Collider other)
    {
        if (BodyOf(other) is not { } body)
            return;
        if (contactBodies.Find(contact => contact.rigidbody == body) is { } known)
        {
            known.dead = false;
            return;
        }
        var bounds = PhysicsHelper.GetSimpleColliderLocalBounds(other);
        var feet = other.Transform.TransformPoint(new Vector3(bounds.Center.x, bounds.Min.y, bounds.Center.z));
        contactBodies.Add(new ContactBody
        {
            transform = body.Transform,
            rigidbody = body,
            mass = body.Mass,
            offsetToBottom = body.Transform.InverseTransformPoint(feet),
            halfWidth = bounds.Size.x / 2,
            worldX = body.Transform.Position.x,
        });
    }

    protected override void OnTagExit(Collider other)
    {
        if (BodyOf(other) is { } body)
            contactBodies.Find(contact => contact.rigidbody == body)?.dead = true;
    }

    private Rigidbody? BodyOf(Collider other) =>
        !other.IsTrigger && CanCollideWithLayer(other.GameObject) ? other.GetComponentInParent<Rigidbody>() : null;

    private IEnumerator Carry()
    {
        while (true)
        {
            yield return new WaitForFixedStep();
            var used = 0;
            foreach (var body in contactBodies.ToArray())
                if (body.dead)
                    Forget(body);
                else if (!body.transform.Exists() || body.rigidbody.IsKinematic)
                    body.dead = true;
                else if (Bear(body, used))
                    used++;
            foreach (var platform in invisiblePlatforms.Skip(used))
                platform.GameObject.SetActive(false);
        }
    }

    private void Forget(ContactBody body)
    {
        body.groundedFactor -= Clock.FixedStep * upSpeed;
        if (body.groundedFactor <= 0)
            contactBodies.Remove(body);
    }

    /// <summary>Puts a platform under a body that is on the bridge, or has just left it.</summary>
    private bool Bear(ContactBody body, int platform)
    {
        var place = body.transform.Position;
        var feet = place + body.offsetToBottom;
        var (now, firm) = HeightsAt(feet.x, body);
        var highest = MathUtil.Max(now, firm) + CaptureAbove;
        var lowest = MathUtil.Min(now, firm) - CaptureBelow;
        if (displacementFactor < 0)
            highest = MathUtil.Max(highest, surface.worldOffsetToCenter.y - displacementFactor);
        else if (displacementFactor > 0)
            lowest = MathUtil.Min(lowest, surface.worldOffsetToCenter.y + displacementFactor);
        var isOn = feet.y >= lowest && feet.y <= highest && body.rigidbody.Velocity.y <= FastestRise;
        if (!isOn && !body.lastWasGrounded)
        {
            body.groundedFactor = MathUtil.Max(0, body.groundedFactor - Clock.FixedStep * upSpeed);
            return false;
        }
        body.lastWasGrounded = isOn;
        var under = GetInvisiblePlatform(platform);
        under.Position = new Vector3(feet.x, (now + firm) / 2, feet.z);
        under.Up = surface.GetNormalAt(surface.WorldToLocalX(feet.x));
        if (now > feet.y + CaptureAbove)
            body.transform.Position = new Vector3(place.x, now - body.offsetToBottom.y, place.z);
        body.worldX = MathUtil.Lerp(body.worldX, feet.x, 0.25f);
        body.groundedFactor = MathUtil.Min(1, body.groundedFactor + Clock.FixedStep * downSpeed);
        return true;
    }

    /// <summary>As it is, and as it will be when the body stands firmly.</summary>
    private (float Now, float Firm) HeightsAt(float x, ContactBody body)
    {
        var (now, factor) = (surface.GetWorldYAt(x), body.groundedFactor);
        body.groundedFactor = 1;
        var firm = surface.GetWorldYAt(x);
        body.groundedFactor = factor;
        return (now, firm);
    }

    private Transform GetInvisiblePlatform(int number)
    {
        if (number == invisiblePlatforms.Count)
        {
            var made = new GameObject("BridgeCollider") { Tag = "NoEdgeStick", Layer = PlatformLayer };
            var box = made.AddComponent<BoxCollider>();
            // Its upper face lies at its place.
            (box.Size, box.Center) = (new Vector3(1, 0.1f, 0.5f), new Vector3(0, -0.05f));
            made.AddComponent<Rigidbody>().IsKinematic = true;
            invisiblePlatforms.Add(made.Transform);
        }
        invisiblePlatforms[number].GameObject.SetActive(true);
        return invisiblePlatforms[number];
    }
}
