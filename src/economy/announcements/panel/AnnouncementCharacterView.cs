/*
 * Loads a figure that fits the season, plays its entry and exit animations and unloads it when the
 * announcement has gone. Loading starts once the barrier has passed and a seasonal controller is
 * there, either at that moment or when the object is next enabled. The load ends in OnLoaded,
 * which sets characterReady, and the entry animation waits for that. OnFinishHide resets all of
 * this state, so the next enabling chooses and loads again.
 */
using System.Collections;

/// <summary>A figure on an announcement, dressed for the season. It is there only as long as the announcement.</summary>
public class AnnouncementCharacterView : Component
{
    public string OnShowAnimState = "";
    public string OnExitAnimState = "";

    /// <summary>A figure for each season; the first one stands in for all others.</summary>
    public PrefabInstanceThemeEntry[] CharacterThemes = [];

    private IServiceDiscovery? serviceLocator;
    private IUpdateMgrService? updateMgr;
    private ISeasonalController? seasonalController;
    private ICharacterMB? character;
    private PrefabInstance? characterPI;
    /// <summary>
    /// Set as soon as a choice has been tried, even if it found no figure, so that OnEnabled
    /// doesn't try again.
    /// </summary>
    private bool characterChosen;
    /// <summary>
    /// Set when loading has ended, even if the prefab held no character; the entry animation then
    /// stops waiting and plays nothing.
    /// </summary>
    private bool characterReady;
    private CoroutineHandle? onEnterAnimHandle;

    public bool IsCharacterInitialized() => characterChosen;

    public void InstantiateCharacter()
    {
        characterChosen = true;
        if (ChooseCharacterToInstantiate().OrNull() is not { } chosen)
            return;
        // Stored before Instantiate, because OnLoaded compares against it and would otherwise take
        // its own figure for an outdated one.
        characterPI = chosen;
        chosen.GameObject.SetActive(true);
        chosen.Instantiate(_ => OnLoaded(chosen));
    }

    public void PlayOnEnterAnim()
    {
        // May be called before the figure has loaded. If there is none to load, the sequence waits
        // until OnFinishHide stops it.
        if (OnShowAnimState != "")
            onEnterAnimHandle = updateMgr!.StartSequence(DoPlayWhenReady());
    }

    public void PlayOnExitAnim()
    {
        if (OnExitAnimState != "")
            PlayCharacterAnimation(OnExitAnimState);
    }

    public void PlayCharacterAnimation(string animName)
    {
        if (character.Exists())
            character.PlayAnimation(animName);
    }

    public void OnFinishHide()
    {
        // Stopped first, or a waiting sequence would live on and play on the figure of the next
        // announcement.
        onEnterAnimHandle?.Stop();
        // A figure still loading is not in this field yet. Clearing characterPI afterwards makes
        // OnLoaded recognise it as outdated and unload it.
        if (character.Exists())
            character.UnloadInstance();
        (character, characterPI, characterChosen, characterReady) = (null, null, false, false);
    }

    protected override void OnCreated()
    {
        serviceLocator = Locator.Inst;
        updateMgr = serviceLocator.GetRequiredService<IUpdateMgrService>();
        this.RunAfterBarrier(() => AddOrRemoveSeasonalController(serviceLocator.GetService<ISeasonalController>()));
    }

    protected override void OnEnabled()
    {
        // The seasonal controller is missing until the barrier has passed;
        // AddOrRemoveSeasonalController then does the loading for an object that is already
        // active.
        if (seasonalController != null && !characterChosen)
            InstantiateCharacter();
    }

    private void AddOrRemoveSeasonalController(ISeasonalController? controller)
    {
        seasonalController = controller;
        // An inactive object just keeps the controller and leaves the loading to OnEnabled.
        if (controller != null && GameObject.ActiveInHierarchy)
            InstantiateCharacter();
    }

    private PrefabInstance? ChooseCharacterToInstantiate()
    {
        if (CharacterThemes.Length == 0)
            return null;
        // A single theme needs no season and gives no warning. With several, a missing controller
        // leads to the first one.
        if (CharacterThemes.Length > 1 && seasonalController == null)
            HOKU.Warn("Unable to ChooseCharacterToInstantiate because seasonalController == null, using default character");
        else if (CharacterThemes.Length > 1)
        {
            var season = seasonalController!.GetSeason();
            // A theme entry for the season that has no prefab set is treated like a missing entry
            // and also falls back to the first.
            if (Array.Find(CharacterThemes, theme => theme.ThemeID == season)?.ThemedPrefabInstance.OrNull() is { } themed)
                return themed;
            HOKU.Warn($"Unable to get CharacterTheme PrefabInstance for theme = {season}, CharacterThemes.Length = {CharacterThemes.Length}, using default!");
        }
        return CharacterThemes[0].ThemedPrefabInstance;
    }

    /// <summary>A figure that comes when its announcement has gone goes as well.</summary>
    private void OnLoaded(PrefabInstance loaded)
    {
        // Searches inactive children too, so a character that starts switched off is found.
        var found = loaded.GetComponentInChildren<ICharacterMB>(true);
        // The two differ when the announcement was hidden, or another figure was chosen, while
        // this one was loading.
        if (characterPI == loaded)
            (character, characterReady) = (found, true);
        else if (found.Exists())
            found.UnloadInstance();
    }

    private IEnumerator DoPlayWhenReady()
    {
        while (!characterReady)
            yield return null;
        PlayCharacterAnimation(OnShowAnimState);
    }
}
