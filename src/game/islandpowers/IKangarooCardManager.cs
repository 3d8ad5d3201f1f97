/// <summary>
/// Declares what a kangaroo card view can do and the service where such a view is registered and
/// hidden, along with a view class marked NotBuilt. That class displays nothing: its Show is empty,
/// and LoadAndCall loads no prefab.
/// </summary>
public interface IKangarooCardView
{
    void Hide();

    void Show(Transform parent, Vector3 position);
}

[GameService]
public interface IKangarooCardManager
{
    void HideKangarooCard();

    void RegisterKangarooCardView(IKangarooCardView kangarooCardView);

    void UnregisterKangarooCardView();
}

/// <summary>The kangaroo that punches the waste card's rank up or down.</summary>
[NotBuilt]
public partial class KangarooCardView : UIBaseController
{
    public static void LoadAndCall(PrefabInstance pi, Action<KangarooCardView?> action, bool callOnFailure, bool activityIndicator)
    {
        // The callback gets null, so it must cope without a view; with callOnFailure false it
        // isn't called.
        if (callOnFailure)
            action(null);
    }

    public void Show(Transform parent, Vector3 position)
    {
    }
}
