/// <summary>The track after the last island.</summary>
[GameService]
public interface IEndOfWorldManager
{
    bool IsShowingMainView();
}
