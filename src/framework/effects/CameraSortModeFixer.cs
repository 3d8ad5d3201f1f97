/// <summary>Has the camera beside it sort by depth in the world instead of by the distance from itself.</summary>
public class CameraSortModeFixer : Component
{
    protected override void OnFirstStep() => GetComponent<Camera>()?.SortAxis = Vector3.forward;
}
