/// <summary>
/// Fills the slices of a coin wheel with rewards and turns the wheel. The view builds a
/// SpinTheWheelController on the first InitWheelSlices call and hands it the slice array; the
/// controller gives each slice its reward and then its highlight setting. A slice asks back through
/// ISpinTheWheelView for the colors that fit the setting, so the colors are kept on the wheel and
/// not on the slices. The angle is read and set through the same interface.
/// </summary>
public interface ISpinTheWheelView
{
    /// <summary>So far from the edge of a slice the wheel stops, in degrees.</summary>
    float EdgeBufferDegrees { get; }

    int WheelSlicesCount { get; }

    /// <summary>From 0 to below 360.</summary>
    float CurrentRotationZ { get; }

    Color GetCoinAmountTopColor(bool isSliceHighlightOn);

    Color GetCoinAmountBottomColor(bool isSliceHighlightOn);

    void InitWheelSlices(IReadOnlyList<IRewardItem> rewardItems, bool[] sliceHighlightSettings);

    void SetWheelRotationZ(float degrees);
}

/// <summary>What turns, and the slices on it.</summary>
public class SpinTheWheelView : Component, ISpinTheWheelView
{
    public float SpinEdgeBufferDegrees;
    /// <summary>
    /// The position in this array picks the reward and the highlight setting with the same index in
    /// InitWheelSlices.
    /// </summary>
    public SpinTheWheelSliceView[] WheelSlices = [];
    public Color CoinAmountDefaultTopColor = Color.white;
    public Color CoinAmountDefaultBottomColor = Color.white;
    public Color CoinAmountHighlightedTopColor = Color.white;
    public Color CoinAmountHighlightedBottomColor = Color.white;

    /// <summary>
    /// Made on first use, because it takes this view as its argument, and kept for later calls.
    /// </summary>
    private SpinTheWheelController? spinTheWheelController;

    public float EdgeBufferDegrees => SpinEdgeBufferDegrees;

    public int WheelSlicesCount => WheelSlices.Length;

    /// <summary>
    /// Repeat folds the angle into one turn: -30 becomes 330, and 360 becomes 0.
    /// </summary>
    public float CurrentRotationZ => Maths.Repeat(Transform.LocalEulerAngles.z, 360);

    public Color GetCoinAmountTopColor(bool isSliceHighlightOn) => isSliceHighlightOn ? CoinAmountHighlightedTopColor : CoinAmountDefaultTopColor;

    public Color GetCoinAmountBottomColor(bool isSliceHighlightOn) => isSliceHighlightOn ? CoinAmountHighlightedBottomColor : CoinAmountDefaultBottomColor;

    public void InitWheelSlices(IReadOnlyList<IRewardItem> rewardItems, bool[] sliceHighlightSettings) =>
        (spinTheWheelController ??= new SpinTheWheelController(this)).InitWheelSlices(WheelSlices, rewardItems, sliceHighlightSettings);

    public void SetWheelRotationZ(float degrees)
    {
        // The x and y angles are read back and kept, so that only the turn about z changes.
        var angles = Transform.LocalEulerAngles;
        Transform.LocalRotation = Quaternion.Euler(angles.x, angles.y, degrees);
    }
}

public interface ISpinTheWheelController
{
    void InitWheelSlices(IReadOnlyList<ISpinTheWheelSliceView> slices, IReadOnlyList<IRewardItem> rewardItems, bool[] sliceHighlightSettings);
}

public sealed class SpinTheWheelController(ISpinTheWheelView view) : ISpinTheWheelController
{
    public void InitWheelSlices(IReadOnlyList<ISpinTheWheelSliceView> slices, IReadOnlyList<IRewardItem> rewardItems, bool[] sliceHighlightSettings)
    {
        // The slices set the count. With 8 slices, rewardItems needs at least 8 entries or the
        // indexer throws; further rewards are left unused.
        for (var index = 0; index < slices.Count; index++)
        {
            slices[index].Init(rewardItems[index].GetRewardType(), rewardItems[index].GetAmount());
            // A highlight array that is too short is allowed: a slice beyond its end gets false
            // and so the default colors.
            slices[index].SetSliceHighlightSetting(sliceHighlightSettings.ElementAtOrDefault(index), view);
        }
    }
}

public interface ISpinTheWheelSliceView
{
    void Init(RewardType rewardType, int rewardAmount);

    void SetSliceHighlightSetting(bool isSliceHighlightOn, ISpinTheWheelView wheelView);
}

/// <summary>How many coins a slice adds.</summary>
public class SpinTheWheelSliceView : Component, ISpinTheWheelSliceView
{
    public Label? CoinRewardText;

    /// <summary>The size of each line; none for a number that lies across the slice.</summary>
    public int[] TextSizes = [];

    /// <summary>
    /// For any type but COIN this logs an error and leaves the label with the text it had. For
    /// coins the label must be assigned, and the text formatter must be registered as a service.
    /// </summary>
    public void Init(RewardType rewardType, int rewardAmount)
    {
        if (rewardType == RewardType.COIN)
            CoinRewardText!.Text = Services.Of<ISpinTheWheelSliceTextFormatter>().FormatCoinAmountText($"{rewardAmount}", TextSizes);
        else
            HOKU.Error($"SpinTheWheelSliceView does not support RewardType = {rewardType}", HOKU.Topic.SPIN_THE_WHEEL);
    }

    /// <summary>
    /// The gradient is built from the view's colors at the time of the call, so call it again after
    /// the setting or those colors change.
    /// </summary>
    public void SetSliceHighlightSetting(bool isSliceHighlightOn, ISpinTheWheelView wheelView) => CoinRewardText!.Gradient =
        new CornerColors(wheelView.GetCoinAmountTopColor(isSliceHighlightOn), wheelView.GetCoinAmountBottomColor(isSliceHighlightOn));
}
