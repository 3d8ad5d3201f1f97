/// <summary>Goes on from the developers' start scene to the one that it names.</summary>
public sealed class EnvironmentSelector : Component
{
    public string sceneToLaunch = "";

    public static void MarkAsAlreadyVisted()
    {
    }

    protected override void OnCreated()
    {
        Log.Info($"[EnvironmentSelector] LoadScene {sceneToLaunch}");
        Locator.Inst.GetRequiredService<IEngineSceneManager>().LoadScene(sceneToLaunch);
    }
}
