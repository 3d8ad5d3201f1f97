namespace Engine;

/// <summary>
/// Emits and moves particles. Starting, pausing and stopping take the systems below it along unless told otherwise. It plays from the start
/// unless told to wait, and counts as playing until its last particle has gone.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    private const float Pull = 9.81f;

    private static readonly FrameList<ParticleSystem> Live = new(static system => system.Advance());
    private static uint lastSeed;

    [Stored("effect")]
    private string effectName = "";

    /// <summary>Begins to play whenever it is enabled.</summary>
    public bool PlaysAtStart = true;

    private ParticleEffect? effect;
    private Particle[] particles = [];
    private int[] cyclesDone = [];
    private float time;
    private float owed;
    private uint chance = 1;

    /// <summary>This system's own settings; setting another effect leaves live particles as they are.</summary>
    public ParticleEffect Effect
    {
        get => effect ??= effectName == "" ? new ParticleEffect() : EffectFile.Load(effectName).Clone();
        set => (effect, effectName) = (value, value.Name);
    }

    /// <summary>The live particles, oldest first as a rule, to be read and changed in place until the next frame.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, Count);

    public int Count { get; private set; }

    /// <summary>New particles come; false as soon as the duration is over or it was stopped.</summary>
    public bool IsEmitting { get; private set; }

    public bool IsPaused { get; private set; }

    public bool IsPlaying => !IsPaused && (IsEmitting || Count > 0);

    /// <summary>Seconds since its start; begins anew with every loop.</summary>
    public float Time => time;

    /// <summary>Goes on after a pause; begins anew if it was over.</summary>
    public void Play(bool withChildren = true) => ForAll(withChildren, static system =>
    {
        system.IsPaused = false;
        if (!system.IsEmitting)
            system.Begin();
    });

    public void Pause(bool withChildren = true) => ForAll(withChildren, static system => system.IsPaused = true);

    /// <summary>Emits no more; what lives may end its life.</summary>
    public void Stop(bool withChildren = true) => ForAll(withChildren, static system => (system.IsEmitting, system.IsPaused) = (false, false));

    /// <summary>Takes all particles away.</summary>
    public void Clear(bool withChildren = true) => ForAll(withChildren, static system => system.Count = 0);

    /// <summary>Begins anew with no particles, together with all below it.</summary>
    public void Restart(bool withChildren = true)
    {
        Stop(withChildren);
        Clear(withChildren);
        Play(withChildren);
    }

    /// <summary>Emits at the system's own place, whether or not it is playing.</summary>
    public void Emit(int count) => Emit(count, Vector3.zero);

    /// <summary>Emits at a point of the world.</summary>
    public void EmitAt(Vector3 point, int count) => Emit(count, Transform.InverseTransformPoint(point));

    /// <summary>Lets time pass outside the frame.</summary>
    public void Simulate(float seconds, bool withChildren = true)
    {
        const float step = 1f / 30;
        for (var rest = seconds; rest > 0; rest -= step)
        {
            var part = MathF.Min(rest, step);
            ForAll(withChildren, system => system.Step(part));
        }
    }

    internal static void RunAll() => Live.Run();

    internal static void Reset()
    {
        Live.Clear();
        lastSeed = 0;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Live.Add(this);
        if (PlaysAtStart && !IsEmitting)
            Begin();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        Live.Remove(this);
        if (GameObject.ActiveInHierarchy)
            return;
        (IsEmitting, IsPaused, Count) = (false, false, 0);
    }

    private void ForAll(bool withChildren, Action<ParticleSystem> action)
    {
        if (!withChildren)
        {
            action(this);
            return;
        }
        foreach (var system in GameObject.GetComponentsInChildren<ParticleSystem>(true))
            action(system);
    }

    private void Begin()
    {
        IsEmitting = GameObject.ActiveInHierarchy;
        chance = Effect.Seed != 0 ? Effect.Seed : ++lastSeed * 0x9E3779B9 | 1;
        time = -Effect.Delay;
        owed = 0;
        cyclesDone = new int[Effect.Bursts.Length];
    }

    private void Advance()
    {
        if (!IsPaused && (IsEmitting || Count > 0))
            Step(Effect.UsesRealTime ? MathF.Min(Clock.RealDelta, Clock.MaxDelta) : Clock.Delta);
    }

    private void Step(float seconds)
    {
        Move(seconds);
        if (!IsEmitting)
            return;
        time += seconds;
        EmitDue(MathF.Min(seconds, time));
        if (time < Effect.Duration)
            return;
        if (!Effect.Loops)
        {
            IsEmitting = false;
            return;
        }
        time %= Effect.Duration;
        Array.Clear(cyclesDone);
        EmitDue(0);
    }

    private void EmitDue(float seconds)
    {
        if (time < 0)
            return;
        if (cyclesDone.Length != Effect.Bursts.Length)
            Array.Resize(ref cyclesDone, Effect.Bursts.Length);
        for (var i = 0; i < Effect.Bursts.Length; i++)
        {
            var burst = Effect.Bursts[i];
            while (cyclesDone[i] < burst.Cycles && time >= burst.Time + cyclesDone[i] * burst.Interval)
            {
                cyclesDone[i]++;
                Emit((int)MathF.Round(burst.Count.At(Chance())));
            }
        }
        owed += MathF.Max(0, seconds) * Effect.Rate;
        var whole = (int)owed;
        owed -= whole;
        Emit(whole);
    }

    private void Move(float seconds)
    {
        var pull = Effect.Force + new Vector3(0, -Pull * Effect.Gravity);
        var kept = MathF.Max(0, 1 - Effect.Drag * seconds);
        var (speeds, spins) = (Effect.SpeedOverLife, Effect.SpinOverLife);
        var alive = 0;
        for (var i = 0; i < Count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;
            particle.Velocity = (particle.Velocity + pull * seconds) * kept;
            var share = particle.Age / particle.Life;
            particle.Position += particle.Velocity * (speeds == null ? seconds : seconds * speeds.At(share));
            particle.Rotation += particle.Spin * (spins == null ? seconds : seconds * spins.At(share));
            if (alive != i)
                particles[alive] = particle;
            alive++;
        }
        Count = alive;
    }

    private void Emit(int count, Vector3 offset)
    {
        count = Math.Min(count, Effect.MaxParticles - Count);
        if (count <= 0)
            return;
        if (Count + count > particles.Length)
            Array.Resize(ref particles, Math.Max(Count + count, Math.Min(particles.Length * 2, Effect.MaxParticles)));
        var scale = Effect.InWorld ? Transform.LossyScale.x : 1;
        for (var i = 0; i < count; i++)
        {
            var (place, direction) = Choose();
            var (position, velocity) = (place + offset, direction * Effect.Speed.At(Chance()));
            particles[Count++] = new Particle
            {
                Position = Effect.InWorld ? Transform.TransformPoint(position) : position,
                Velocity = Effect.InWorld ? Transform.Rotation * velocity * scale : velocity,
                Rotation = Effect.Rotation.At(Chance()),
                Spin = Effect.Spin.At(Chance()),
                Size = Effect.Size.At(Chance()) * scale,
                Color = Effect.Colors[(int)(Chance() * Effect.Colors.Length)],
                Life = Effect.Life.At(Chance()) * Effect.LifeFactor,
                Seed = Next(),
            };
        }
    }

    private (Vector3 Place, Vector3 Direction) Choose()
    {
        var around = Chance() * MathF.Tau;
        var outward = new Vector3(MathF.Cos(around), MathF.Sin(around));
        var lean = (Chance() * 2 - 1) * Effect.Angle / Maths.Degrees;
        var up = new Vector3(MathF.Sin(lean), MathF.Cos(lean));
        var (width, height) = (Effect.Area.x, Effect.Area.y);
        switch (Effect.Shape)
        {
            case EmissionShape.Circle: return (outward * (Effect.Radius * MathF.Sqrt(Chance())), outward);
            case EmissionShape.Cone: return (outward * (Effect.Radius * MathF.Sqrt(Chance())), up);
            case EmissionShape.Rectangle: return (new Vector3((Chance() - 0.5f) * width, (Chance() - 0.5f) * height), up);
            case EmissionShape.Edge:
                var along = Chance() * (width + height) * 2;
                var isFar = along >= width + height;
                if (isFar)
                    along -= width + height;
                var side = isFar ? 1 : -1;
                return along < width
                    ? (new Vector3(along - width / 2, side * height / 2), new Vector3(0, side))
                    : (new Vector3(side * width / 2, along - width - height / 2), new Vector3(side, 0));
            default: return (Vector3.zero, outward);
        }
    }

    private float Chance() => (Next() >> 8) * (1f / (1 << 24));

    private uint Next()
    {
        chance ^= chance << 13;
        chance ^= chance >> 17;
        return chance ^= chance << 5;
    }
}
