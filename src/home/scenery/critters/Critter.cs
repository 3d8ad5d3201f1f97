using System.Collections;

/// <summary>An animal that crosses the scenery behind a game and goes again. Who taps it gets some coins, once.</summary>
public abstract class Critter : Component
{
    /// <summary>What moves; its own object where it isn't set.</summary>
    [OptionalReference]
    public Transform? root;
    public long tokens = 10;

    private CoroutineHandle? enterCoro;
    private bool clicked;

    protected abstract Vector3 Way { get; }

    /// <summary>Half the way across, and the seconds that all of it takes.</summary>
    protected abstract (float Distance, float Seconds) Entering { get; }

    protected abstract (float Distance, float Seconds) Exiting { get; }

    public void OnClicked()
    {
        if (clicked || !root.Exists() || enterCoro == null)
            return;
        clicked = true;
        enterCoro.StopIncludingAllWaitHandles();
        Lorvane.Inst.OrNull()?.WinTokensInt(tokens, root.Position, "", -1, false, 0);
        Jukebox.InstNoCreate?.PlaySFX("SFX_stockBonus");
        ShowTap();
        UpdateMgr.Inst.StartSequence(GameObject, Move(root.Position, root.Position + Way * Exiting.Distance, Exiting.Seconds));
    }

    protected virtual void ShowTap()
    {
    }

    protected override void OnCreated()
    {
        root = root.OrNull() ?? Transform;
        if (GetComponent<PointerArea>() is { } area)
            area.Pressed += _ => OnClicked();
    }

    protected override void OnFirstStep()
    {
        var middle = root!.Position;
        enterCoro = UpdateMgr.Inst.StartSequence(
            GameObject, Move(middle - Way * Entering.Distance, middle + Way * Entering.Distance, Entering.Seconds));
    }

    private IEnumerator Move(Vector3 from, Vector3 to, float seconds)
    {
        for (var time = 0f; time < seconds; time += Clock.Delta)
        {
            root!.Position = Vector3.Lerp(from, to, time / seconds);
            yield return null;
        }
        root!.Position = to;
        Destroy(GameObject);
    }
}
