/*
 * Shows the level a habitat has reached and, if it now holds more animals, a line saying how many
 * more. Show fills it in and keeps a callback; closing destroys the object, which disables it and
 * so runs the callback.
 */
using System.Globalization;

/// <summary>A habitat has grown.</summary>
public class AnimalSanctuaryZoneUnlockMoment : Component
{
    public Label? unlockedLevel;
    public AnimalSanctuary_HabitatUnlockableItem? lineTemplate;
    public Transform? momentParent;

    private Action? _onHide;

    private static IAnimalSanctuaryManager Manager => Services.Of<IAnimalSanctuaryManager>();

    private static ITextWrapper TextWrapper => Services.Of<ITextWrapper>();

    public void Show(IAnimalSanctuaryHabitatModel habitatModel, Action? onHide)
    {
        // Kept before the early return below, so the callback also comes when no line is shown.
        _onHide = onHide;
        unlockedLevel.OrNull()?.Text = habitatModel.HabitatLevel.ToString(CultureInfo.InvariantCulture);
        var (type, level) = (habitatModel.HabitatType, habitatModel.HabitatLevel);
        // Compares with the row one level below: a limit that goes from 4 to 6 gives a line with
        // 2. If either row is missing, or the limit hasn't grown, the level number stands alone.
        if (Manager.GetUnlockConfig(type, level - 1) is not { } before || Manager.GetUnlockConfig(type, level) is not { } now
            || now.MaxAnimals <= before.MaxAnimals || !lineTemplate.Exists())
            return;
        Instantiate(lineTemplate, momentParent).SetUnlockableText(TextWrapper.TranslateIfContains(
            "as_new_animal_capacity", [(now.MaxAnimals - before.MaxAnimals).ToString(CultureInfo.InvariantCulture)]));
    }

    /// <summary>Wired to its button.</summary>
    public void OnClickClose() => Destroy(GameObject);

    protected override void OnDisabled()
    {
        // Cleared before the call, so the callback runs once even if it disables this object
        // again. Any way of hiding triggers it, not just the button.
        var onHide = _onHide;
        _onHide = null;
        onHide?.Invoke();
    }
}

/// <summary>One thing that the new level brings.</summary>
public class AnimalSanctuary_HabitatUnlockableItem : Component
{
    public Label? text;

    public void SetUnlockableText(string unlockable) => text.OrNull()?.Text = unlockable;
}
