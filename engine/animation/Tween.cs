namespace Engine;

/// <summary>
/// Brings one value of an object to another over time. It starts from what it finds when its delay is over, ends with its object, and can be
/// waited for. All settings may follow the call that makes it: <c>Tween.Move(card, place, 0.4f).After(0.1f).With("backOut").Then(Land)</c>.
/// </summary>
public sealed class Tween : Wait
{
    private static readonly List<Tween> Running = [];

    private readonly EngineObject owner;
    private readonly float seconds;
    private readonly Func<Action<float>> start;
    private readonly int startFrame = Clock.Frame;
    private Action<float>? apply;
    private Action? done;
    private Ease ease = Eases.Linear;
    private double time;
    private bool usesRealTime;

    private Tween(EngineObject owner, float seconds, Func<Action<float>> start)
    {
        (this.owner, this.seconds, this.start) = (owner, seconds, start);
        Running.Add(this);
    }

    public bool IsRunning { get; private set; } = true;

    public bool IsPaused { get; set; }

    public override bool KeepsWaiting => IsRunning && owner.Exists();

    public static Tween Move(Transform target, Vector3 to, float seconds, bool local = false) => new(target.GameObject, seconds, () =>
    {
        var from = local ? target.LocalPosition : target.Position;
        return share => Place(target, Vector3.LerpUnclamped(from, to, share), local);
    });

    /// <summary>Moves to where another object is, also while that one moves.</summary>
    public static Tween MoveTo(Transform target, Transform goal, float seconds) => new(target.GameObject, seconds, () =>
    {
        var (from, last) = (target.Position, goal.Position);
        return share => target.Position = Vector3.LerpUnclamped(from, last = goal.Exists() ? goal.Position : last, share);
    });

    public static Tween Along(Transform target, BezierPath path, float seconds, bool local = false) =>
        new(target.GameObject, seconds, () => share => Place(target, path.PointAt(share), local));

    /// <summary>Moves an interface object by its anchored position.</summary>
    public static Tween Anchor(RectTransform target, Vector2 to, float seconds) => new(target.GameObject, seconds, () =>
    {
        var from = target.AnchoredPosition;
        return share => target.AnchoredPosition = Vector2.LerpUnclamped(from, to, share);
    });

    public static Tween Scale(Transform target, Vector3 to, float seconds) => new(target.GameObject, seconds, () =>
    {
        var from = target.LocalScale;
        return share => target.LocalScale = Vector3.LerpUnclamped(from, to, share);
    });

    /// <summary>Hands a value on its way to the caller each frame.</summary>
    public static Tween Value(EngineObject owner, float from, float to, float seconds, Action<float> apply) =>
        new(owner, seconds, () => share => apply(from + (to - from) * share));

    /// <summary>Ends all tweens of an object where they are, without their callbacks.</summary>
    public static void StopAll(GameObject target) => ForAll(target, static tween => tween.Stop());

    public static void PauseAll(GameObject target) => ForAll(target, static tween => tween.IsPaused = true);

    public static void ResumeAll(GameObject target) => ForAll(target, static tween => tween.IsPaused = false);

    public Tween After(float delay)
    {
        time = -delay;
        return this;
    }

    public Tween With(Ease easing)
    {
        ease = easing;
        return this;
    }

    public Tween With(string easing) => With(Eases.Of(easing));

    public Tween With(Curve curve) => With(Eases.Of(curve));

    public Tween InRealTime()
    {
        usesRealTime = true;
        return this;
    }

    /// <summary>Called at the end; not if it is stopped or its object goes.</summary>
    public Tween Then(Action action)
    {
        done += action;
        return this;
    }

    public void Stop() => IsRunning = false;

    /// <summary>Jumps to the end and calls what was to follow.</summary>
    public void Finish()
    {
        if (!KeepsWaiting)
            return;
        IsRunning = false;
        (apply ??= start())(ease(1));
        done?.Invoke();
    }

    internal static void Reset() => Running.Clear();

    internal static void RunAll()
    {
        for (int i = 0, count = Running.Count; i < count; i++)
            try
            {
                Running[i].Advance();
            }
            catch (Exception exception)
            {
                Running[i].Stop();
                Log.Exception(exception, Running[i].owner);
            }
        Running.RemoveAll(static tween => !tween.KeepsWaiting);
    }

    private static void Place(Transform target, Vector3 position, bool local)
    {
        if (local)
            target.LocalPosition = position;
        else
            target.Position = position;
    }

    private static void ForAll(GameObject target, Action<Tween> action)
    {
        foreach (var tween in Running)
            if (tween.owner == target || tween.owner is Component component && component.GameObject == target)
                action(tween);
    }

    private void Advance()
    {
        if (!KeepsWaiting || IsPaused)
            return;
        if (startFrame != Clock.Frame)
            time += usesRealTime ? MathF.Min(Clock.RealDelta, Clock.MaxDelta) : Clock.Delta;
        if (time < 0)
            return;
        if (seconds <= 0 || time >= seconds)
            Finish();
        else
            (apply ??= start())(ease((float)(time / seconds)));
    }
}
