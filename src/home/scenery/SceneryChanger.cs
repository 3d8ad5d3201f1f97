/// <summary>Changes a loaded scenery from one look to another, by name: to a time of day, or to a camera at a time of day.</summary>
public partial class SceneryChanger : ValidatedMonoBehaviour, Jorn.V1_0.IDynamicActor
{
    /// <summary>
    /// Stored in the lookup with a null look, so that Action finds it and passes null to SetScene.
    /// </summary>
    private const string None = "NONE";

    public SceneryCategory[] sceneCategories = [];
    public string initialSceneName = None;

    /// <summary>Looks that the scenery was left in by its author.</summary>
    public string[] initialUnapplySceneNames = [];

    /// <summary>
    /// Filled in OnCreated. Looks without a name are left out, and of two with the same name the
    /// later one wins.
    /// </summary>
    private readonly Dictionary<string, Scenery?> sceneryDataLookup = [];
    private Scenery? activeScenery;

    public static SceneryChanger? Inst { get; protected set; }

    /// <summary>
    /// Raised after activeScenery has changed, so a handler that asks for the current look gets the
    /// new one. It is raised for "NONE" as well.
    /// </summary>
    public event Action? onAfterSetScene;

    private IEnumerable<Scenery> AllScenes => sceneCategories.SelectMany(static category => category.scenes);

    /// <summary>"NONE" takes the present look off; an unknown name changes nothing.</summary>
    public void Action(string name)
    {
        // The result of TryGetValue tells an unknown name from "NONE", as both would give null.
        if (sceneryDataLookup.TryGetValue(name, out var scenery))
            SetScene(scenery);
    }

    public void SetScene(Scenery? scenery)
    {
        // The old look must come off first: done after Apply, it would hide objects that both
        // looks show and paint shared images white. Setting the present look again takes it off
        // and puts it back on.
        if (activeScenery != null)
            Unapply(activeScenery);
        if (scenery != null)
            Apply(scenery);
        activeScenery = scenery;
        onAfterSetScene?.Invoke();
    }

    /// <summary>For objects that were made since.</summary>
    public void ReapplyScene()
    {
        // Only materials and colours are done again; visibility, fog, camera and music stay as
        // they are.
        foreach (var scenery in Layers(activeScenery))
        {
            Swap(scenery, true);
            Paint(scenery, true);
        }
    }

    public void ReapplyTo(GameObject target)
    {
        // The target need not be listed in objectsToChange. Only materials are swapped on it and
        // below it, not colours.
        foreach (var scenery in Layers(activeScenery))
            Swap(scenery, target, true);
    }

    public void UnapplyTo(GameObject target)
    {
        foreach (var scenery in Layers(activeScenery))
            Swap(scenery, target, false);
    }

    public string GetCurrentSceneName() => activeScenery?.name ?? Missing(nameof(GetCurrentSceneName));

    public string GetParentSceneName() => activeScenery?.parentSceneName ?? Missing(nameof(GetParentSceneName));

    public void SetCurrentSceneBGM()
    {
        if (activeScenery != null)
            Services.Of<IJukeboxWrapper>().PlayMusic(activeScenery.bgmID, 1.2f);
    }

    /// <summary>
    /// Changes only the lists, for all looks and not just the present one. The object shows the
    /// present look after ReapplyTo or ReapplyScene, or when a look is next applied.
    /// </summary>
    public void ForceAddToChange(GameObject added)
    {
        foreach (var scenery in AllScenes)
        {
            if (scenery.objectsToChange.Contains(added))
                continue;
            // The first slot that is empty or whose object is gone gets reused: [A, gone, B]
            // becomes [A, added, B]. With no such slot FindIndex gives -1 and the array grows by
            // one.
            if (Array.FindIndex(scenery.objectsToChange, static place => !place.Exists()) is >= 0 and var free)
                scenery.objectsToChange[free] = added;
            else
                scenery.objectsToChange = [.. scenery.objectsToChange, added];
        }
    }

    public IEnumerable<string> ListDynamicActions() => AllScenes.Select(static scenery => scenery.name).Append(None);

    public void DoAction(Dispatcher sender, string action) => Action(action);

    protected override void OnCreated()
    {
        if (!Inst.Exists())
            Inst = this;
        foreach (var scenery in AllScenes)
            if (scenery.name.Length > 0)
                sceneryDataLookup[scenery.name] = scenery;
        // Comes after the loop so that a look named "NONE" cannot take this key.
        sceneryDataLookup[None] = null;
    }

    protected override void OnFirstStep()
    {
        // Undoes the looks left in by the author before the first one goes on, since swaps find
        // their objects by the material worn now. Unknown names are passed over.
        foreach (var name in initialUnapplySceneNames)
            if (Named(name) is { } scenery)
                Unapply(scenery);
        // Added before the initial look is set, so that it reaches these nodes too.
        if (Lorvane.Inst.OrNull()?.sceneryChangerExtraToChangeNodes is { Length: > 0 } extra)
            foreach (var scenery in AllScenes)
                scenery.objectsToChange = [.. scenery.objectsToChange, .. extra];
        Action(initialSceneName);
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private static string Missing(string question)
    {
        HOKU.Error($"SceneryChanger.{question} called but activeScenery is null, returing string.empty", HOKU.Topic.SOLITAIRE_GAME);
        return "";
    }

    /// <summary>
    /// Gives null for an empty or unknown name and for "NONE", so each of these means no parent.
    /// </summary>
    private Scenery? Named(string name) => sceneryDataLookup.GetValueOrDefault(name);

    /// <summary>A look and what lies under it. It has the first word, so that its parent finds changed what both want to change, and the last.</summary>
    private IEnumerable<Scenery> Layers(Scenery? scenery)
    {
        // For a look A over B over C the order is A, B, C, B, A. Parent names must not form a
        // ring, or this and Apply and Unapply would not come to an end.
        if (scenery == null)
            yield break;
        yield return scenery;
        if (Named(scenery.parentSceneName) is not { } parent)
            yield break;
        foreach (var layer in Layers(parent))
            yield return layer;
        yield return scenery;
    }

    private void Apply(Scenery scenery)
    {
        // The first pass is needed only with a parent, which might otherwise replace a material or
        // colour that this look wants to find. Without one, the pass further down is enough.
        if (Named(scenery.parentSceneName) is { } parent)
        {
            Swap(scenery, true);
            Paint(scenery, true);
            Apply(parent);
        }
        // The parent has already set its own fog, objects, camera and music, so whatever this look
        // sets from here on overrides it. An object in both lists ends hidden.
        Apply(scenery.fog);
        SetActive(scenery.objectsToShow, true);
        SetActive(scenery.objectsToHide, false);
        // Once more, as the last word is its own.
        Swap(scenery, true);
        Paint(scenery, true);
        CopyCamera(scenery.camera);
        // With no id the music is not touched, so a parent's choice stands.
        if (scenery.bgmID.Length > 0)
            Services.Of<IJukeboxWrapper>().PlayMusic(scenery.bgmID, 1);
    }

    /// <summary>
    /// Takes back colours, materials and visibility, of the parent too. Fog, camera and music stay
    /// until another look sets them.
    /// </summary>
    private void Unapply(Scenery scenery)
    {
        Paint(scenery, false);
        Swap(scenery, false);
        SetActive(scenery.objectsToHide, true);
        SetActive(scenery.objectsToShow, false);
        if (Named(scenery.parentSceneName) is not { } parent)
            return;
        Unapply(parent);
        // The parent's undoing can bring back a material of this look. If this look turned X into
        // W and the parent W into V, the first pass finds only V, the parent restores W, and this
        // pass restores X.
        Swap(scenery, false);
        Paint(scenery, false);
    }

    private static void Apply(Fog fog)
    {
        if (!fog.fogSettingsEnabled)
            return;
        (DistanceFog.Start, DistanceFog.End, DistanceFog.Density) = (fog.linearFogStart, fog.linearFogEnd, fog.fogDensity);
        (DistanceFog.Mode, DistanceFog.Color, DistanceFog.IsOn) = (fog.fogMode, fog.fogColor, fog.fogEnable);
    }

    private static void SetActive(GameObject?[] objects, bool active)
    {
        foreach (var target in objects)
            SceneActivator.ActivateScene(target, active);
    }

    private static void Paint(Scenery scenery, bool on)
    {
        // The former colour is not stored: taking a look off paints white, so images listed here
        // should be white by default.
        foreach (var entry in scenery.colorChanges)
            if (entry.image.Exists())
                entry.image.Color = on ? entry.toColor : Color.white;
    }

    private static void Swap(Scenery scenery, bool on)
    {
        foreach (var target in scenery.objectsToChange)
            if (target.Exists())
                Swap(scenery, target, on);
    }

    /// <summary>
    /// Works by comparing materials: an entry from A to B turns A into B when on and B into A when
    /// off. Materials that no entry names stay as they are.
    /// </summary>
    private static void Swap(Scenery scenery, GameObject target, bool on)
    {
        if (scenery.materialChanges.Length == 0)
            return;
        foreach (var renderer in target.GetComponentsInChildren<Renderer>(true))
        {
            renderer.Material = Swapped(renderer.Material)!;
            if (renderer is MeshRenderer mesh)
                for (var i = 0; i < mesh.Materials.Length; i++)
                    mesh.Materials[i] = Swapped(mesh.Materials[i])!;
        }
        // Images without a material are passed over, as an entry with an empty fromMaterial would
        // match them.
        foreach (var image in target.GetComponentsInChildren<Image>(true))
            if (image.Material != null)
                image.Material = Swapped(image.Material);

        // A later entry may replace what an earlier one has put there.
        Material? Swapped(Material? material) => scenery.materialChanges.Aggregate(material, (now, entry) =>
            now == (on ? entry.fromMaterial : entry.toMaterial) ? (on ? entry.toMaterial : entry.fromMaterial) : now);
    }

    /// <summary>The root of the camera's rig moves, if there is one, and the camera keeps its place on it.</summary>
    private static void CopyCamera(Camera? source)
    {
        // Without a camera in the look, or without a main camera, the view stays as it was.
        if (!source.Exists() || Camera.Main is not { } main)
            return;
        // The rig is the fourth parent upwards. With fewer parents than that, the camera itself is
        // moved.
        if (main.Transform.Parent?.Parent?.Parent?.Parent is { } rig)
            (rig.LocalPosition, rig.LocalRotation) = (source.Transform.Position, source.Transform.Rotation);
        else
            (main.Transform.Position, main.Transform.Rotation) = (source.Transform.Position, source.Transform.Rotation);
        main.Orthographic = source.Orthographic;
        // Only the measure that belongs to the projection in use is copied; the other keeps its
        // old value.
        if (source.Orthographic)
            main.OrthographicSize = source.OrthographicSize;
        else
            main.FieldOfView = source.FieldOfView;
        (main.NearPlane, main.FarPlane) = (source.NearPlane, source.FarPlane);
    }
}
