/// <summary>Knows where each character is loaded from: one in the scene for those of the screens, and one on each boss's node.</summary>
public class VidoruvurevCharacterSpawner : Component
{
    /// <summary>
    /// The node index of characters that stand on no node; SideloadCharacters passes it for those
    /// of the screens.
    /// </summary>
    public const int UNINIT_NODE = -1;

    /// <summary>
    /// Set for a spawner on a boss's node, which must not take the place of the scene's spawner in
    /// the manager.
    /// </summary>
    public bool isInLevelNode;
    public VidoruvurevCharacterPrefabEntry[] characterPrefabs = [];

    private IVidoruvurevCharacterManager? characterManager;

    public void LoadCharacter(VidoruvurevCharacter character, int nodeIndex, Action<VidoruvurevCharacterView>? onFinishedLoadCallback)
    {
        if (Find(character) is { } placeholder)
            VidoruvurevCharacterView.LoadAndCall(placeholder, view =>
            {
                // The caller gets the view before OnLoaded creates its controller, so what it sets
                // on the view is there when the controller starts.
                onFinishedLoadCallback?.Invoke(view);
                view.OnLoaded(nodeIndex);
            });
    }

    public void UnloadCharacter(VidoruvurevCharacter character) => Find(character)?.UnInstantiate();

    protected override void OnFirstStep()
    {
        if (isInLevelNode)
            return;
        characterManager = Locator.Inst.GetRequiredService<IVidoruvurevCharacterManager>();
        characterManager.RegisterCharacterSpawner(this);
    }

    /// <summary>
    /// A spawner on a node never fetched the manager, so its end doesn't unregister the scene's
    /// spawner.
    /// </summary>
    protected override void OnDestroyed() => characterManager?.RegisterCharacterSpawner(null);

    /// <summary>
    /// The first entry for the character counts. No entry and an entry without a prefab both give
    /// null and an error in the log, and loading or unloading is then skipped.
    /// </summary>
    private PrefabInstance? Find(VidoruvurevCharacter character)
    {
        var found = Array.Find(characterPrefabs, one => one.Character == character)?.PrefabInstance.OrNull();
        if (found == null)
            HOKU.Error("Unable to get VidoruvurevCharacter PrefabInstance for character = info1, characterPrefabs.Length = info2, using default!",
                HOKU.Topic.VIDORUVUREV, $"{character}", $"{characterPrefabs.Length}");
        return found;
    }
}
