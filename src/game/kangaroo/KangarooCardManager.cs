public interface IKangarooCardManager
{
    void HideKangarooCard();

    void RegisterKangarooCardView(IKangarooCardView kangarooCardView);

    void UnregisterKangarooCardView();
}

/// <summary>Lets the game send the kangaroo away without knowing its view.</summary>
public sealed class KangarooCardManager : IKangarooCardManager
{
    private IKangarooCardView? kangarooCardView;

    public void HideKangarooCard() => kangarooCardView?.Hide();

    public void RegisterKangarooCardView(IKangarooCardView kangarooCardView) => this.kangarooCardView = kangarooCardView;

    public void UnregisterKangarooCardView() => kangarooCardView = null;
}
