namespace Jorn.V1_1;

/// <summary>Shows a button that tells which object a reference leads to.</summary>
public class ObjectByPathTest : Component
{
    public ObjectByPath objByPath = new();

    private DebugPageView? view;

    protected override void OnEnabled() => view = DebugPageView.Open(nameof(ObjectByPathTest), new Rect(0, 0, 100, 50), Draw);

    protected override void OnDisabled()
    {
        if (view.Exists())
            view.Close();
    }

    private void Draw()
    {
        if (DebugGui.Button("Test"))
            Log.Info(objByPath.Obj);
    }
}

/// <summary>Something for that reference to lead to.</summary>
public class TestComponent : Component;
