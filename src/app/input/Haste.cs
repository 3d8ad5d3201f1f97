/// <summary>
/// Hurries what the player can only watch: a touch makes time pass faster until the last such scene ends. The sequence of a scene begins with
/// <c>yield return Haste.UntilEnd();</c>.
/// </summary>
public sealed class Haste : Component
{
    private const float Speed = 4;

    /// <summary>Real seconds after a touch. A scene that never ends leaves nobody in a hurry.</summary>
    private const float Longest = 4;

    private static Haste? inst;

    private int scenes;
    private bool isHurried;
    private double end;

    /// <summary>A touch would hurry what goes on now.</summary>
    public static bool IsPossible => inst is { scenes: > 0, isHurried: false } && inst.Exists();

    public static RunAfterCurrentCoroutine UntilEnd()
    {
        var haste = inst.Exists() ? inst : inst = new GameObject(nameof(Haste)).AddComponent<Haste>();
        haste.scenes++;
        return new RunAfterCurrentCoroutine(_ => haste.scenes--);
    }

    protected override void OnStep()
    {
        if (scenes > 0 && Input.ButtonDown(0))
            Hurry(true);
        else if (isHurried && (scenes == 0 || Clock.RealTime > end))
            Hurry(false);
    }

    protected override void OnDestroyed()
    {
        if (isHurried)
            Hurry(false);
    }

    private void Hurry(bool isHurried)
    {
        (this.isHurried, end) = (isHurried, Clock.RealTime + Longest);
        PauseManager.Inst.SetUnpausedTimeScale(isHurried ? Speed : 1);
    }
}
