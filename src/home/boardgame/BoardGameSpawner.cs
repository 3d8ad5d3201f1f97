public interface IBoardGameSpawner
{
    /// <summary>Opens the board game; the callback runs once it stands.</summary>
    void Spawn(Action callBack);
}

public class BoardGameSpawner : IBoardGameSpawner
{
    /// <summary>By now the map is gone, so it comes back if the screen can't be had.</summary>
    public void Spawn(Action callBack) => BoardGameFullScreenView.LoadAndCall(() =>
    {
        if (BoardGameFullScreenView.Instance.OrNull()?.WaitShow() == null)
            Services.Of<IGameStateMachine>().TransitionState(GameStateMachine.State.BoardGame, GameStateMachine.State.Island, null, null);
        callBack();
    }, true, true);
}
