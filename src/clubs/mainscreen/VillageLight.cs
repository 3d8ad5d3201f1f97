/// <summary>The colours of the village. Who stays for long sees the evening come: the home of each hour knows its own.</summary>
public sealed class VillageLight : Component
{
    public Graphic[] lit = [];
    public GameObject? stars;

    protected override void OnFirstStep()
    {
        var hours = Services.Of<IClubMainScreenTimeOfDayController>();
        this.Follow(hours.GetClubMainScreenTime, () => Take(hours.GetClubMainScreenTime()), Following.AtLeisure);
    }

    private void Take(ClubMainScreenTime hour)
    {
        var other = Resources.Load<GameObject>($"clubs/home-{hour.ToString().ToLowerInvariant()}").GetComponentInChildren<VillageLight>(true)!;
        stars!.SetActive(other.stars!.ActiveSelf);
        foreach (var (mine, its) in lit.Zip(other.lit))
        {
            mine.Color = its.Color;
            if ((mine, its) is (Backdrop sky, Backdrop { colors: var colors }))
                sky.colors = colors;
            else if ((mine, its) is (IslandLand land, IslandLand { top: var top, bottom: var bottom }))
                (land.top, land.bottom) = (top, bottom);
            mine.MarkVerticesDirty();
        }
    }
}
