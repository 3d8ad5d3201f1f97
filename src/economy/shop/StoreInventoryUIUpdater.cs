using static GameStateMachine;

/// <summary>Shows a changed number of boosters where boosters are on the screen.</summary>
public sealed class StoreInventoryUIUpdater(IGameStateMachine gameStateMachine) : IStoreInventoryUIUpdater
{
    public void Update()
    {
        try
        {
            switch (gameStateMachine.GetState())
            {
                case State.GamePlay:
                    BoosterHUD.Inst.OrNull()?.UpdateBoosterCounters();
                    break;
                case State.GameEntry when LorvanePreGame.Inst.OrNull() is { } preGame && preGame.IsShowing():
                    preGame.UpdateBoosterCounters();
                    break;
            }
        }
        catch (Exception exception)
        {
            HOKU.Error("UpdateBoosterUIs", HOKU.Topic.MISC, exception);
        }
    }
}
