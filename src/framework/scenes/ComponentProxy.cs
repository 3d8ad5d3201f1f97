/// <summary>Gives a plain object a call every frame, on an object that survives scene loads.</summary>
public class ComponentProxy : Component
{
    private IReceiver? _receiver;

    public interface IReceiver
    {
        void Update();
    }

    public static ComponentProxy Create(string gameObjectName, IReceiver receiver)
    {
        var owner = new GameObject(gameObjectName);
        SceneHelper.Immortalize(owner);
        var proxy = owner.AddComponent<ComponentProxy>();
        proxy._receiver = receiver;
        return proxy;
    }

    public bool HasReceiver() => _receiver != null;

    protected override void OnStep()
    {
        if (_receiver != null)
            _receiver.Update();
        else
            Destroy(GameObject);
    }
}
