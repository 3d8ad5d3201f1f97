/// <summary>Colours the renderer beside it. Each colour is an action that scenes can name.</summary>
public class ChangeMaterialColorFX : Component, Jorn.V1_0.IDynamicActor
{
    private const string PREFIX = "CHANGE_MAT_COLOR_TO_";

    public ColorChoice[] colors = [];

    /// <summary>Empty for none.</summary>
    public string startingColor = "";

    /// <summary>
    /// A name that occurs twice in colors is listed twice.
    /// </summary>
    public IEnumerable<string> ListDynamicActions() => colors.Select(static choice => PREFIX + choice.name);

    public void DoAction(Dispatcher? sender, string actionName)
    {
        // Names without the prefix are passed over silently; an unknown colour behind the prefix
        // is logged.
        if (!actionName.Contains(PREFIX))
            return;
        // The whole name must match, case included, so a colour named red answers to
        // CHANGE_MAT_COLOR_TO_red. Where two choices share a name, the last one wins.
        if (colors.LastOrDefault(choice => PREFIX + choice.name == actionName) is not { } chosen)
            Log.Error($"key: {actionName} does not exit", this);
        else
            GetComponent<Renderer>()?.OwnMaterial.Color = chosen.color;
    }

    protected override void OnFirstStep()
    {
        // Takes the same way as a named action, so an unknown starting colour is logged too.
        if (startingColor.Length > 0)
            DoAction(null, PREFIX + startingColor);
    }

    [Serializable]
    public class ColorChoice
    {
        public string name = "";
        public Color color = Color.white;
    }
}
