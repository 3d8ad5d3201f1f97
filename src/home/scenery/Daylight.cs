/// <summary>The light of a time of day: while this is switched on, everything in the groups is seen in its colours.</summary>
public class Daylight : Component
{
    public Lit[] groups = [];

    protected override void OnEnabled() => Shine(true);

    protected override void OnDisabled() => Shine(false);

    private void Shine(bool isOn)
    {
        foreach (var lit in groups)
            if (lit.group.Exists())
                lit.group.Tint = isOn ? lit.color : Color.white;
    }

    [Serializable]
    public class Lit
    {
        public CanvasGroup? group;
        public Color color = Color.white;
    }
}
