/// <summary>An arrow beside a control, which tutorials find by its name.</summary>
public class FtueArrowUIController : Component
{
    public static readonly List<FtueArrowUIController> availableArrows = [];

    /// <summary>Without one, the controller's own object is the arrow.</summary>
    [OptionalReference]
    public GameObject? arrowObject;
    public string context = "";

    private bool instantiating;

    public void ShowArrow(string? sortingLayerName)
    {
        if (arrowObject.Exists())
        {
            arrowObject.SetActive(true);
            return;
        }
        GameObject.SetActive(true);
        // The flag is not cleared again, so the template is instantiated at most once per
        // component; later calls just switch the object on.
        if (instantiating || GetComponent<PrefabInstance>() is not { } template)
            return;
        // Set before the request, so that a second ShowArrow can't start another copy while the
        // first is still on its way.
        instantiating = true;
        template.Instantiate(arrow =>
        {
            if (!string.IsNullOrEmpty(sortingLayerName) && arrow.OrNull()?.GetComponent<Canvas>() is { } canvas)
                (canvas.SortingLayer, canvas.SortingOrder) = (sortingLayerName, 1);
        });
    }

    /// <summary>
    /// Without an arrowObject this switches off the controller's own object, so OnDisabled takes it
    /// out of availableArrows; a loop over that list has to allow for it.
    /// </summary>
    public void HideArrow() => (arrowObject.OrNull() ?? GameObject).SetActive(false);

    protected override void OnEnabled() => availableArrows.Add(this);

    protected override void OnDisabled() => availableArrows.Remove(this);
}
