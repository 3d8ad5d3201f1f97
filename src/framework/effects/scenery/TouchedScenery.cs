using System.Collections;

/// <summary>Something on an island that reacts to a tap, and takes the next one when it is done.</summary>
public abstract class TouchedScenery : Component
{
    protected static void PlayVaried(string cue) => Jukebox.Inst.PlaySFX(cue, Chance.Range(0.9f, 1.1f));

    protected static void React(Selectable? button, IEnumerator reaction)
    {
        SetInteractable(button, false);
        UpdateMgr.Inst.StartSequence(reaction);
    }

    protected static void SetInteractable(Selectable? button, bool on)
    {
        if (button.Exists())
            button.Interactable = on;
    }
}
