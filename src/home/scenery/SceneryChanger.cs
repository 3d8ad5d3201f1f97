/// <summary>Changes a scenery to a time of day or a camera.</summary>
[NotBuilt]
public partial class SceneryChanger : Component
{
    public static SceneryChanger? Inst { get; protected set; }

    public void Action(string name)
    {
    }

    public void ReapplyScene()
    {
    }

    public void ReapplyTo(GameObject target)
    {
    }

    public void UnapplyTo(GameObject target)
    {
    }

    public string GetCurrentSceneName() => "";

    public string GetParentSceneName() => "";

    public void SetCurrentSceneBGM()
    {
    }
}
