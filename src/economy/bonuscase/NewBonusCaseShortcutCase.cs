/// <summary>Leads from the overview to one page.</summary>
public class NewBonusCaseShortcutCase : Component
{
    public int _startLevel;
    public int _endLevel;
    public Label? shortcutText;

    /// <summary>Hidden if the track ends before it, and shorter if it ends within.</summary>
    public void Fit(int availableLevels)
    {
        GameObject.SetActive(_startLevel <= availableLevels);
        UpdateText(Math.Min(_endLevel, availableLevels));
    }

    public void UpdateText(int endLevel) => shortcutText?.Text = $"{_startLevel}-{endLevel}";

    public void OnClick() => NewBonusCaseController.Inst.OrNull()?.OnShortcutButtonClicked(shortcutText?.Text);
}
