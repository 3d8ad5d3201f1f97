/// <summary>
/// A word whose letters jump up one after the other and stand on an arc. It plays when it is switched on, and switches itself off at the end.
/// </summary>
public class JumpingLetters : Component
{
    /// <summary>Says the word and how it looks; it isn't seen itself.</summary>
    public Label word = null!;
    public float radius = 640;

    /// <summary>Seconds between two letters, for the jump of each, and until all of them go.</summary>
    public float interval = 0.04f;
    public float jumpTime = 0.42f;
    public float stayTime = 1.2f;
    public float leaveTime = 0.2f;
    public float jumpHeight = 70;

    private readonly List<LetterPlace> places = [];
    private readonly List<Label> letters = [];
    private float elapsed;

    protected override void OnEnabled() => (elapsed, word.VisibleLetters) = (0, 0);

    protected override void OnStep()
    {
        if (elapsed == 0)
            SetLetters();
        elapsed += Clock.Delta;
        var size = 1 - Eases.Of("backIn")(MathUtil.Clamp01((elapsed - stayTime) / leaveTime));
        for (var i = 0; i < places.Count; i++)
            Place(letters[i].GameObject.RectTransform, places[i], MathUtil.Clamp01((elapsed - i * interval) / jumpTime), size);
        if (elapsed >= stayTime + leaveTime)
            GameObject.SetActive(false);
    }

    private void SetLetters()
    {
        places.Clear();
        word.GetLetters(places);
        while (letters.Count < places.Count)
            letters.Add(Instantiate(word, Transform));
        for (var i = 0; i < letters.Count; i++)
        {
            letters[i].GameObject.SetActive(i < places.Count);
            if (i >= places.Count)
                continue;
            (letters[i].Text, letters[i].BestFit, letters[i].FontSize) = (word.Text[places[i].SourceIndex].ToString(), false, places[i].Size);
            letters[i].VisibleLetters = int.MaxValue;
        }
    }

    private void Place(RectTransform letter, LetterPlace place, float jump, float size)
    {
        var angle = (place.X + place.Width / 2) / radius;
        var (sin, cos) = MathF.SinCos(angle);
        var height = radius + jumpHeight * MathF.Sin(jump * MathF.PI);
        letter.AnchoredPosition = new Vector2(sin * height, cos * height - radius);
        letter.LocalRotation = Quaternion.Euler(0, 0, -angle * 180 / MathF.PI);
        letter.LocalScale = Vector3.one * (Eases.Of("backOut")(jump) * size);
    }
}
