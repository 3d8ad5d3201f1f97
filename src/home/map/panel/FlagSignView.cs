/// <summary>
/// Names the signs that can stand at the end of the path, and shows the chosen one. FlagSignView
/// makes a FlagSignController when created; that picks a type, hands it back through IFlagSignView
/// and listens for clicks, and each enabling makes it pick again. The enum's numbers are also
/// positions in the view's list of signs, so both must keep the same order.
/// </summary>
public enum FlagSignType
{
    Default_MoreLevels = 0,
    Multiplier_Coin_Event = 1,
    Multiplier_ClubPoint_Event = 2,
    EndOfWorld = 3,
}

public interface IFlagSignView
{
    event Action OnViewClicked;

    void SetFlagSignGameObjectByType(FlagSignType type);
}

/// <summary>The sign at the end of the path. It looks anew at what it has to say whenever it comes into sight.</summary>
public class FlagSignView : Component, IFlagSignView
{
    public GameObject? DefaultSignGroup;
    public GameObject? MultiplierCoinEventSignGroup;
    public GameObject? MultiplierClubPointEventSignGroup;
    public GameObject? EndOfWorldSignGroup;

    private FlagSignController? _controller;

    public event Action? OnSetSignGroup;

    public event Action? OnViewClicked;

    public void SetFlagSignGameObjectByType(FlagSignType type)
    {
        GameObject?[] signs = [DefaultSignGroup, MultiplierCoinEventSignGroup, MultiplierClubPointEventSignGroup, EndOfWorldSignGroup];
        // A value outside the enum falls back to 0, the default sign.
        var shown = Enum.IsDefined(type) ? (int)type : 0;
        for (var i = 0; i < signs.Length; i++)
            if (signs[i].Exists())
                signs[i]!.SetActive(i == shown);
        // Raised after the switch, so listeners find the new sign already active.
        OnSetSignGroup?.Invoke();
    }

    public void ViewClicked() => OnViewClicked?.Invoke();

    protected override void OnCreated() => _controller ??= Services.Make<FlagSignController>(this);

    protected override void OnEnabled() => _controller?.DetermineAndSetFlagSignType();

    protected override void OnDestroyed() => _controller?.OnDestroyed();
}
