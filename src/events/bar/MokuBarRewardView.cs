public interface IMokuBarRewardView
{
    void InitializeRewardSprites(IReadOnlyList<Sprite?> sprites);

    void InitializeRewardQuantities(IReadOnlyList<int> amounts);
}

/// <summary>Prizes in a row of places: a picture and an amount for each.</summary>
public class MokuBarRewardView : Component, IMokuBarRewardView
{
    public Image[] rewardImg = [];
    public Label[] rewardQuantityText = [];

    public void InitializeRewardSprites(IReadOnlyList<Sprite?> sprites) => Fill(rewardImg, sprites, static (image, sprite) => image.Sprite = sprite);

    public void InitializeRewardQuantities(IReadOnlyList<int> amounts) =>
        Fill(rewardQuantityText, amounts, static (text, amount) => text.Text = $"{amount}x");

    /// <summary>Where there is nothing to win, nothing lies.</summary>
    protected static void Fill<TPlace, TValue>(TPlace[] places, IReadOnlyList<TValue> values, Action<TPlace, TValue> set) where TPlace : Component
    {
        foreach (var (index, place) in places.Index())
        {
            place.GameObject.SetActive(index < values.Count);
            if (index < values.Count)
                set(place, values[index]);
        }
    }
}
