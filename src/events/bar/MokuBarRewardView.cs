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
        Fill(rewardQuantityText, amounts, static (text, amount) => text.Text = $"{amount}");

    protected static void Fill<TPlace, TValue>(TPlace[] places, IReadOnlyList<TValue> values, Action<TPlace, TValue> set)
    {
        for (var index = 0; index < Math.Min(places.Length, values.Count); index++)
            set(places[index], values[index]);
    }
}
