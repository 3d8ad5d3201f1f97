/*
 * Shows, places and hides one character and plays its sounds. LoadAndCall instantiates the
 * placeholder and hands over the view, and OnLoaded then gives it a controller, which lives until
 * OnDestroyed. Two transforms are at work: the view's own is placed by Init for each state, while
 * that of characterGO is put back to where it was at creation whenever the character is hidden.
 */
using System.Collections;

/// <summary>A character of the boss track, on a screen or on its node of the map. It is hidden until it has something to do.</summary>
[CanUnloadPrefabInstance]
public class VidoruvurevCharacterView : Component
{
    public VidoruvurevCharacter character;
    public GameObject? characterGO;
    public Animator? animator;
    public VidoruvurevCharacterStateInfo[] characterStateInfos = [];

    private Transform? defaultParent;
    /// <summary>
    /// Local place of characterGO, not of the view itself.
    /// </summary>
    private (Vector3 Position, Vector3 Scale, Quaternion Rotation) defaultPlace;
    /// <summary>
    /// The sound last started, so that StopSfx knows what to fade out.
    /// </summary>
    private string sfxName = "";
    private VidoruvurevCharacterController? controller;

    /// <summary>Loads the copy of this placeholder, whichever others are loading.</summary>
    public static void LoadAndCall(PrefabInstance prefabInstance, Action<VidoruvurevCharacterView> action)
    {
        prefabInstance.selfDestruct = PrefabInstance.DestructionMode.KeepAround;
        prefabInstance.Instantiate(copy =>
        {
            // The true also finds a view on an inactive object. A copy without a view is ignored,
            // and the action isn't called.
            if (copy.OrNull()?.GetComponentInChildren<VidoruvurevCharacterView>(true) is { } view)
                action(view);
        });
    }

    /// <param name="nodeIndex">The level on whose node it stands; -1 for a character of the screens.</param>
    public void OnLoaded(int nodeIndex) => controller ??= new VidoruvurevCharacterController(
        this, Locator.Inst.GetRequiredService<IVidoruvurevCharacterManager>(), Services.Of<IVidoruvurevEventDataProvider>(), nodeIndex);

    public void Show() => characterGO!.SetActive(true);

    /// <summary>
    /// Leaves the character hidden at its new place; Show has to follow. The rotation is in
    /// degrees.
    /// </summary>
    public void Init(Vector3 pos, Vector3 scale, Vector3 rotation)
    {
        HideInPlace();
        StopSfx();
        (Transform.LocalPosition, Transform.LocalScale, Transform.LocalRotation) = (pos, scale, Quaternion.Euler(rotation.x, rotation.y, rotation.z));
    }

    public void ResetCharacter()
    {
        // The parent may have been changed by SetCharacterParent. The false keeps local values,
        // and the next line then puts the view at the parent's origin.
        if (defaultParent.Exists())
            Transform.SetParent(defaultParent, false);
        (Transform.LocalPosition, Transform.LocalScale) = (Vector3.zero, Vector3.one);
        HideInPlace();
    }

    public void PlaySfx(string name, float delay)
    {
        // An empty name means that the state has no sound, so the one playing goes on.
        if (name.Length > 0)
            UpdateMgr.Inst.StartSequence(GameObject, DoPlaySfx(name, delay));
    }

    public void StopSfx()
    {
        if (sfxName.Length > 0)
            Services.Of<IJukeboxWrapper>().FadeOutSFX(sfxName, 0.1f);
    }

    public void Unload() => PrefabInstance.UnloadInstance(this);

    protected override void OnCreated()
    {
        // Taken at creation, before the view can be moved to another parent or place;
        // ResetCharacter and HideInPlace return to these values.
        defaultParent = Transform.Parent;
        var visual = characterGO!.Transform;
        defaultPlace = (visual.LocalPosition, visual.LocalScale, visual.LocalRotation);
        characterGO.SetActive(false);
    }

    protected override void OnDestroyed() => controller?.Dispose();

    private void HideInPlace()
    {
        characterGO!.SetActive(false);
        var visual = characterGO.Transform;
        (visual.LocalPosition, visual.LocalScale, visual.LocalRotation) = defaultPlace;
    }

    private IEnumerator DoPlaySfx(string name, float delay)
    {
        yield return delay;
        // The earlier sound is faded only after the delay, so it lasts until the new one starts.
        // The name is stored after that, or StopSfx would fade the new sound instead.
        StopSfx();
        sfxName = name;
        Services.Of<IJukeboxWrapper>().PlaySFX(name, 1);
    }
}
