namespace Jorn.V1_1;

/// <summary>Shows which object a reference leads to.</summary>
[NotBuilt("its button, which debug pages draw")]
public class ObjectByPathTest : Component
{
    public ObjectByPath objByPath = new();

    public void Test() => Log.Info(objByPath.Obj);
}

/// <summary>Something for that reference to lead to.</summary>
public class TestComponent : Component;
