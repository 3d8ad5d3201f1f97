using System.Globalization;

/// <summary>Shows how much of one thing the sanctuary's keeper has.</summary>
public sealed class SanctuaryPurse : Component
{
    /// <summary>The id of the item.</summary>
    public string item = "";
    public Label? count;

    private static IAnimalSanctuaryManager Manager => Services.Of<IAnimalSanctuaryManager>();

    protected override void OnEnabled() => Manager.OnDataChanged += Refresh;

    protected override void OnDisabled() => Manager.OnDataChanged -= Refresh;

    private void Refresh() => count.OrNull()?.Text = Manager.GetInventory(item).ToString(CultureInfo.InvariantCulture);
}
