/// <summary>Moves its object below another one, or below the main camera, once.</summary>
public class ReparentOnStart : Component
{
    public ObjectByPath parent = new();
    public ObjectByPath afterSibling = new();
    public bool preserveWorldPosition;

    protected override void OnFirstStep()
    {
        Transform.SetParent(parent.GetGameObject()?.Transform ?? SceneHelper.GetMainCamera()?.Transform, preserveWorldPosition);
        // Overrides the position that SetParent left, whatever preserveWorldPosition says.
        Transform.LocalPosition = Vector3.zero;
        // The new index counts without the object itself. With the sibling at 3, an object at 5
        // goes to 4, but one at 1 goes to 3, since the sibling slips to 2.
        if (afterSibling.GetGameObject() is { } sibling && sibling.Transform.Parent == Transform.Parent)
            Transform.SiblingIndex = sibling.Transform.SiblingIndex + (sibling.Transform.SiblingIndex < Transform.SiblingIndex ? 1 : 0);
        Destroy(this);
    }
}
