/// <summary>Makes the controller that belongs to a view.</summary>
[GameService]
public interface IViewManager
{
    void RegisterView(IMonobehaviorView view);
}
