/// <summary>Puts the renderer beside it on a sorting layer.</summary>
public class JORNSortingLayer : Component
{
    public string SLName = "";

    protected override void OnFirstStep() => GetComponent<Renderer>()?.SortingLayer = SLName;
}
