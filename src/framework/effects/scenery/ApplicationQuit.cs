using System.Collections;

/// <summary>Ends the program a moment after its object comes.</summary>
public class ApplicationQuit : Component
{
    private static readonly float secondsToWaitBeforeQuit = 2;

    protected override void OnFirstStep() => StartRoutine(QuitLater());

    private static IEnumerator QuitLater()
    {
        yield return new WaitForSeconds(secondsToWaitBeforeQuit);
        Application.Quit();
    }
}
