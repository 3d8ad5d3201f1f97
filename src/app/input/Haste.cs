/// <summary>
/// Hurries what the player can only watch: a touch makes time pass faster until the last such scene ends. The sequence of a scene begins with
/// <c>yield return Haste.UntilEnd();</c>.
/// </summary>
public sealed class Haste : Component
{
    private const float Speed = 4;

    /// <summary>Real seconds after a touch. A scene that never ends leaves nobody in a hurry.</summary>
    private const float Longest = 4;

    /// <summary>The first scene that lasts much longer than this tells that a touch hurries it.</summary>
    private const float HintAfter = 3;

    /// <summary>Who saw the hint for a shorter time sees it once more.</summary>
    private const float HintReading = 1.2f;
    private const string HintSeen = "haste_hint_seen";

    private static Haste? inst;

    private int scenes;
    private bool isHurried;
    private double begin;
    private double end;
    private double hintBegin;
    private GameObject? hint;

    /// <summary>A touch would hurry what goes on now.</summary>
    public static bool IsPossible => inst is { scenes: > 0, isHurried: false } && inst.Exists();

    public static RunAfterCurrentCoroutine UntilEnd()
    {
        var haste = inst.Exists() ? inst : inst = new GameObject(nameof(Haste)).AddComponent<Haste>();
        if (haste.scenes++ == 0)
            haste.begin = Clock.RealTime;
        return new RunAfterCurrentCoroutine(_ => haste.scenes--);
    }

    protected override void OnStep()
    {
        if (scenes > 0 && Input.ButtonDown(0))
            Hurry(true);
        else if (isHurried && (scenes == 0 || Clock.RealTime > end))
            Hurry(false);
        ShowHint(scenes > 0 && !isHurried && Clock.RealTime > begin + HintAfter);
    }

    protected override void OnDestroyed()
    {
        if (isHurried)
            Hurry(false);
        ShowHint(false);
    }

    private void Hurry(bool isHurried)
    {
        (this.isHurried, end) = (isHurried, Clock.RealTime + Longest);
        PauseManager.Inst.SetUnpausedTimeScale(isHurried ? Speed : 1);
    }

    private void ShowHint(bool isWanted)
    {
        if (isWanted == hint.Exists())
            return;
        if (!isWanted)
        {
            Destroy(hint);
            if (Clock.RealTime > hintBegin + HintReading)
                Services.Of<IOwnPrefsService>().SetInt(HintSeen, 1);
        }
        else if (Services.Of<IOwnPrefsService>().GetInt(HintSeen) == 0)
            (hint, hintBegin) = (Instantiate(Resources.Load<GameObject>("HasteHint")), Clock.RealTime);
    }
}
