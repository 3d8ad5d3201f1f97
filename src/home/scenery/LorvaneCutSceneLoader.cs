/*
 * Prepares a story, plays it and clears it away. LoadCutScene has to run to its end before
 * PlayCutScene or PlayEndingCutScene; the caller can wait on the handle they return, and
 * CleanUpCutscene then removes the story and brings chat and HUD back. A story is a Cutscene in
 * the chosen prefab, a timeline, or the downloaded child of a container, and the private fields
 * tell the playing methods which one was prepared.
 */
using System.Collections;

/// <summary>Knows the stories of the game, finds the one of a moment, and plays it on a cleared screen.</summary>
public partial class LorvaneCutSceneLoader : Dispatcher
{
    public const int UNINIT_INDEX = -1;

    private const string HiddenByStories = "CutsceneDisabled";
    private const float SkipDelay = 0.4f;

    private static readonly Vector3 StagePlace = new(-7.91f, 0, -12);
    private static readonly Vector3 TimelinePlace = new(-7.91f, 0.35f, -12);

    /// <summary>
    /// Holds just the objects that were switched off here, so that the way back doesn't wake others
    /// that were hidden for their own reasons.
    /// </summary>
    private static List<GameObject>? disabledObjects;

    /// <summary>The first that fits is played.</summary>
    public ConditionalCutScene[] conditionalCutscenes = [];
    public Cutscene? moreLevelsCutscene;

    [NotStored]
    public Cutscene? currentCutscene;

    [NotStored]
    public ConditionalCutScene? currentConditionalCutscene;

    [NotStored]
    public TimelineController? timelineController;

    /// <summary>
    /// The story inside the instantiated container, not the container itself.
    /// </summary>
    private Transform? cutSceneSource;
    /// <summary>
    /// The timeline's template, which belongs to the conditional story and is only forgotten, not
    /// destroyed. The copy that plays is timelinePrefab.
    /// </summary>
    private GameObject? timelineObj;
    private GameObject? timelinePrefab;

    public bool CanShowCutscenes() => Services.Of<ISolitaireFeatureAvailability>().AreCutscenesAvailable();

    /// <summary>Prepares the story of a moment, if it has one.</summary>
    public IEnumerator LoadCutScene(LorvaneActiveGameInfo.LorvaneGameType activeGameType, int track, int level, int endingIndex,
        string? themeId, int gameTypeLevel)
    {
        if (!CanShowCutscenes())
            yield break;
        DropPrepared();
        var template = GetCutSceneThatMeetsConditions(activeGameType, track, level, endingIndex, themeId, gameTypeLevel);
        // A timeline is only remembered here; PlayTimeline makes the copy.
        if (template.OrNull()?.GameObject.GetComponent<TimelineController>() != null)
            timelineObj = template!.GameObject;
        else if (!template.Exists() || template.GameObject.GetComponent<Cutscene>() != null)
            HOKU.Info("cut scene is in the main build..........", HOKU.Topic.MISC);
        else
        {
            // A container gets its story when that is downloaded.
            var container = Instantiate(template.GameObject).Transform;
            // An empty container means that the story has not arrived. If the container is
            // destroyed meanwhile, the wait ends without a source, and PlayCutScene reports the
            // missing component.
            while (container.Exists() && container.ChildCount == 0)
                yield return null;
            cutSceneSource = container.Exists() ? container.Children[0] : null;
            cutSceneSource?.Position = StagePlace;
        }
        yield return null;
    }

    public CoroutineHandle? PlayCutScene(int track, int level)
    {
        if (!CanShowCutscenes() || currentConditionalCutscene is not { } chosen)
            return null;
        // Comes before the check for a Cutscene, which a timeline needn't have.
        if (timelineObj.Exists())
            return PlayTimeline(timelineObj, chosen, track, level);
        if (!chosen.prefab.Exists())
            return Fail(chosen, "missing prefab");
        var template = chosen.prefab.GameObject.GetComponent<Cutscene>();
        // Checked before anything is hidden, so a story that can't be played leaves chat and HUD
        // as they are.
        if (!template.Exists() && !cutSceneSource.Exists())
            return Fail(chosen, "missing cutscene component");
        PlayCutSceneInternal(template);
        HideHudAndShowSkipButton(track, level);
        return currentCutscene.OrNull()?.Show();
    }

    /// <summary>
    /// Plays what LoadCutScene has chosen, but leaves chat and HUD alone and offers no skip button.
    /// </summary>
    public CoroutineHandle? PlayEndingCutScene(int index)
    {
        HideLeagueButton();
        if (currentConditionalCutscene == null)
            return null;
        PlayCutSceneInternal(currentConditionalCutscene.prefab.OrNull()?.GameObject.GetComponent<Cutscene>());
        return currentCutscene.OrNull()?.Show();
    }

    public CoroutineHandle? PlayMoreLevelsCutscene()
    {
        HideLeagueButton();
        if (!moreLevelsCutscene.Exists())
            return null;
        PlayCutSceneInternal(moreLevelsCutscene);
        return currentCutscene.OrNull()?.Show();
    }

    /// <summary>Some things of the scene would stand in a story's way.</summary>
    public static void ToggleCutSceneObjects(bool isActive)
    {
        if (isActive)
        {
            // Some may have been destroyed with their scene in the meantime.
            foreach (var hidden in disabledObjects ?? [])
                hidden.OrNull()?.SetActive(true);
            disabledObjects = null;
            return;
        }
        // The array is filled before the first object is switched off, since switching changes
        // what the search is running over. A second call with false adds to the list, so the
        // objects of the first call still come back.
        foreach (var found in SceneManager.AllObjects(false).Where(static found => found.Tag == HiddenByStories).ToArray())
        {
            found.SetActive(false);
            (disabledObjects ??= []).Add(found);
        }
    }

    /// <summary>The button may finish its own movement first.</summary>
    public void SkipCutscene(Dispatcher? sender)
    {
        UpdateMgr.Inst.StartSequence(DoSkip());

        IEnumerator DoSkip()
        {
            yield return SkipDelay;
            // Looked at after the delay, as the story may have been cleaned away by then. The flag
            // is all that is set; the story itself has to react to it.
            if (currentCutscene.Exists())
            {
                currentCutscene.skipped = true;
                HideSkipButton();
            }
            if (timelineController.Exists())
            {
                timelineController.skipped = true;
                HideSkipButton();
            }
        }
    }

    public void HideSkipButton()
    {
        if (CutsceneSkipButtonController.Inst is { } button && button.Exists() && button.panel is { ActiveSelf: true })
            button.WaitHide();
    }

    public void CleanUpCutscene()
    {
        try
        {
            if (currentCutscene.Exists())
            {
                // For a skipped story SkipCutscene has already hidden the button.
                if (!currentCutscene.skipped)
                    HideSkipButton();
                Destroy(currentCutscene.GameObject);
            }
            (currentCutscene, currentConditionalCutscene) = (null, null);
            if (timelineObj.Exists())
            {
                if (timelinePrefab.Exists())
                    Destroy(timelinePrefab);
                (timelineObj, timelinePrefab, timelineController) = (null, null, null);
                HideSkipButton();
            }
            ChatManager.Inst.TryShow();
            VexoHud.Inst.OrNull()?.TryShow();
        }
        catch (Exception exception)
        {
            HOKU.Error("LorvaneCutSceneLoader.CleanUpCutScene() - exception thrown", HOKU.Topic.MISC, exception);
        }
    }

    private static CoroutineHandle? Fail(ConditionalCutScene scene, string reason)
    {
        HOKU.Error($"LorvaneCutSceneLoader.PlayCutScene() - PlayCutScene() - {scene.id} {reason}", HOKU.Topic.MISC);
        return null;
    }

    private static void HideLeagueButton()
    {
        if (LeaderboardV2HUDUIController.IsShowing)
            LeaderboardV2HUDUIController.Inst.OrNull()?.Hide();
    }

    /// <summary>What was prepared for another moment, and never played, is not played now.</summary>
    private void DropPrepared()
    {
        timelineObj = null;
        // LoadCutScene made the container, so it goes together with its child; destroying the
        // child alone would leave an empty container in the scene.
        if (cutSceneSource.Exists())
            Destroy((cutSceneSource.Parent ?? cutSceneSource).GameObject);
        cutSceneSource = null;
    }

    private void PlayCutSceneInternal(Cutscene? template)
    {
        // A story in the chosen prefab goes before a downloaded one.
        if (template.Exists())
        {
            HOKU.Info("init a cut scene in main build.........", HOKU.Topic.MISC);
            currentCutscene = Instantiate(template.GameObject).GetComponent<Cutscene>();
        }
        else if (cutSceneSource.Exists())
        {
            HOKU.Info("init a cut scene in asset bundle.........", HOKU.Topic.MISC);
            var scene = Instantiate(cutSceneSource.GameObject);
            scene.SetActive(true);
            currentCutscene = scene.GetComponent<Cutscene>();
            // Only after the copy has been made, for this destroys its source.
            DropPrepared();
        }
    }

    private CoroutineHandle? PlayTimeline(GameObject template, ConditionalCutScene chosen, int track, int level)
    {
        timelinePrefab = Instantiate(template);
        timelinePrefab.Transform.Position = TimelinePlace;
        timelineController = timelinePrefab.GetComponent<TimelineController>();
        // The actors go before the timeline starts, so they don't appear in its beginning.
        if (chosen.hideActors)
            timelineController?.HideActors();
        HideHudAndShowSkipButton(track, level);
        return timelineController?.Play(chosen.speed);
    }

    /// <summary>Only who has been here before may know how the story ends.</summary>
    private static void HideHudAndShowSkipButton(int track, int level)
    {
        ChatManager.Inst.TryHide();
        VexoHud.Inst.OrNull()?.Hide(null);
        // The level needs a saved status that shows an earlier visit: timesPlayed 0 and not
        // completed gives no button, timesPlayed 1 does. Without saved data or a status there is
        // none either.
        if (Lorvane.savedData?.GetExistingLevelStatus(track, level) is { } status && (status.timesPlayed > 0 || status.completed))
            CutsceneSkipButtonController.Inst.OrNull()?.WaitShow();
    }
}
