public interface IUndoCost
{
    void PayCost();

    long GetCoinCost(bool applyPerk);
}

public interface IUndoUseCheck
{
    bool CanUse();
}

/// <summary>The undo button's work: check, pay, undo.</summary>
public interface IUndoFeature
{
    void TryToUse(Dispatcher? sender);
}

public interface IUndoFeatureView
{
    bool IsShowing { get; }

    void SetCountVisibility(bool visible);

    void SetCountText(string text);
}
