/// <summary>Makes the controller that belongs to a view.</summary>
public interface IViewManager
{
    void RegisterView(IMonobehaviorView view);
}
