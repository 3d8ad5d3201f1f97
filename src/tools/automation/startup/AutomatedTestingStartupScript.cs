/*
 * Chooses in the first scene between automated and normal play. The first step hides the controls
 * and starts a routine that waits to learn whether a test launched the program. The routine then
 * loads the next scene at once, or shows the controls and waits for test mode, while the button
 * goes on without a test. Each way out ends in the same private method.
 */
using System.Collections;
using Halcyra.AutomatedTesting.Subsystem;

namespace Halcyra.AutomatedTesting;

/// <summary>
/// For a first scene that asks whether a test shall play. The shipped game has no such scene: without a test it clears everything away and
/// goes on to the next one.
/// </summary>
public class AutomatedTestingStartupScript : Component
{
    private const string PLAYERPREFS_KEY = "automatedtesting.startupscript.showonstart";

    public Button? ContinueButton;
    public Toggle? AlwaysShowOnStartupToggle;

    public static bool ShowOnStart
    {
        get => Preferences.GetInt(PLAYERPREFS_KEY) != 0;
        set => Preferences.SetInt(PLAYERPREFS_KEY, value ? 1 : 0);
    }

    public void EnableUI(bool enabled)
    {
        ContinueButton!.GameObject.SetActive(enabled);
        AlwaysShowOnStartupToggle!.GameObject.SetActive(enabled);
    }

    public void SkipAutomatedTesting() => LoadNextScene(true);

    public void LoadNextSceneWithoutAutomation() => LoadNextScene(true);

    public void LoadNextSceneWithAutomation() => LoadNextScene(false);

    public bool ShouldShowScene() => ShowOnStart;

    public bool DidEditorLaunchAutomationScene() => false;

    protected override void OnFirstStep()
    {
        EnableUI(false);
        ContinueButton!.Clicked += SkipAutomatedTesting;
        // Has to happen before the scene is left, because LoadNextScene writes the toggle's state
        // back to the preferences and would otherwise overwrite the stored choice.
        AlwaysShowOnStartupToggle!.IsOn = ShowOnStart;
        StartRoutine(CheckForContinue());
    }

    public IEnumerator CheckForContinue()
    {
        var launch = AutomatedTestingSubsystem.Get().IsAutomationLaunch();
        while (!launch.IsCompleted)
            yield return null;
        if (!launch.Result && !ShowOnStart)
        {
            LoadNextScene(true);
            yield break;
        }
        if (!launch.Result)
        {
            EnableUI(true);
            while (!AutomatedTestingInfo.Context.IsInTestMode())
                yield return null;
        }
        LoadNextScene(false);
    }

    private void LoadNextScene(bool destroyAll)
    {
        ShowOnStart = AlwaysShowOnStartupToggle!.IsOn;
        // Scene 0 leads to scene 1, so this scene needs a successor in the build's list.
        var next = SceneManager.ActiveScene.BuildIndex + 1;
        // The array is a snapshot, so destroying objects can't disturb the loop.
        if (destroyAll)
            foreach (var one in SceneManager.AllObjects(false).ToArray())
                Destroy(one);
        SceneManager.Load(next);
    }
}
