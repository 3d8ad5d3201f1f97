[GameService]
public interface IBoardGameSpawner
{
    /// <summary>Opens the board game; the callback runs once it stands.</summary>
    void Spawn(Action callBack);
}
