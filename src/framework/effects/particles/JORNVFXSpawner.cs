using System.Collections;

/// <summary>Plays an effect with a sound after a while, and takes it away after another.</summary>
public class JORNVFXSpawner : Component
{
    public GameObject? VFXprefab;
    public Transform? Anchor;
    public float AutoDestroySecs;
    public float AutoDelaySecs;
    public string SFXname = "";

    public void PlayVFX() => StartRoutine(PlayLater());

    private IEnumerator PlayLater()
    {
        yield return new WaitForSeconds(AutoDelaySecs);
        Log.Info("running VFX");
        if (!Anchor.Exists() || SceneHelper.Duplicate(VFXprefab, Anchor.Position) is not { } effect)
            yield break;
        effect.Transform.SetParent(Anchor.Parent);
        Jukebox.InstNoCreate?.PlaySFX(SFXname);
        Destroy(effect, AutoDestroySecs);
    }
}
