using System.Globalization;

/// <summary>What happy animals add to the club points of their keeper. Who is in no club doesn't see it.</summary>
public class AnimalHabitatClubPointBonusView : Component
{
    /// <summary>One for each animal that adds something.</summary>
    public GameObject[] icons = [];
    public Label? bonus;

    private string _habitatType = "";

    private static IAnimalSanctuaryManager Manager => Services.Of<IAnimalSanctuaryManager>();

    public void Init(string habitatType)
    {
        _habitatType = habitatType;
        Refresh();
    }

    public void Refresh()
    {
        var isShown = false;
        if (_habitatType.Length > 0 && Services.Of<IClubsCachedDataCenter>().IsInClub())
        {
            var points = Manager.GetBonusClubPointsByHabitat(_habitatType);
            bonus.OrNull()?.Text = Services.Of<ITextWrapper>().TranslateIfContains("as_cp_indicator", [points.ToString(CultureInfo.InvariantCulture)]);
            var count = Manager.GetAnimalsWithBonusByHabitat(_habitatType);
            SetIcons(count);
            isShown = count > 0;
        }
        GameObject.SetActive(isShown);
    }

    public void SetIcons(int count)
    {
        for (var i = 0; i < icons.Length; i++)
            icons[i].SetActive(i < count);
    }

    /// <summary>It hides by itself: hidden from the start, it would never hear of anything.</summary>
    protected override void OnCreated()
    {
        Manager.OnDataChanged += Refresh;
        Refresh();
    }

    protected override void OnDestroyed() => Manager.OnDataChanged -= Refresh;
}
