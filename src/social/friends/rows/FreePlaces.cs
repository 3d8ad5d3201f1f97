/// <summary>Outlines beside the people of a row: so many more would be seen at once.</summary>
public class FreePlaces : Component
{
    private const float Edge = 12, Gap = 4;

    public RectTransform? people;

    /// <summary>As wide as somebody is.</summary>
    public GameObject? place;

    private readonly List<Image> places = [];

    protected override void OnLateStep()
    {
        var width = place!.RectTransform.Rect.width + Gap;
        var taken = MathF.Round((people!.Rect.width - 2 * Edge + Gap) / width);
        var seen = (int)((((RectTransform)people.Parent!).Rect.width - Edge) / width);
        while (places.Count < seen)
            places.Add(Instantiate(place, GameObject.RectTransform).GetComponent<Image>()!);
        for (var i = 0; i < places.Count; i++)
            places[i].Enabled = i >= taken && i < seen;
    }
}
