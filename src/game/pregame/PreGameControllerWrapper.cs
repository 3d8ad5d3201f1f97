public sealed class PreGameControllerWrapper : IPreGameController
{
    private static LorvanePreGame? Screen => LorvanePreGame.Inst.OrNull();

    public bool IsShowing() => Screen?.IsShowing() ?? false;

    public void UpdatePreGameScreen() => Screen?.UpdatePreGameScreen();
}
