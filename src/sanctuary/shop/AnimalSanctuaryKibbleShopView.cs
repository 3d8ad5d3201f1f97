/*
 * Sells kibbles for paws in a list of offers with the player's stock beside it. Init passes on to
 * the controller, which calls back for each offer to get a list item and sets the counts. An
 * item's button comes back through ShowConfirmationView, which opens the one confirmation that all
 * offers share. Closing plays the hide animation, and DoCloseShop destroys the object when it is
 * over.
 */
using System.Collections;
using System.Globalization;

public interface IAnimalSanctuaryKibbleShopView
{
    AnimalSanctuaryKibbleShopListItem GenerateSaleItem();

    void PlayAnimation(string name);

    void SetPawCount(int count);

    void SetKibbleCount(int count);

    /// <summary>Ends when nothing of the shop is to be seen any more.</summary>
    IEnumerator DoCloseShop();

    Sprite[] GetKibbleSprites();

    void ShowConfirmationView(IAnimalSanctuaryShopItemConfig itemCfg, IAnimalSanctuaryManager manager, IAnimalSanctuaryUtils utils, Sprite? sprite,
        string habitatType);
}

/// <summary>Sells food for paws.</summary>
public class AnimalSanctuaryKibbleShopView : Component, IAnimalSanctuaryKibbleShopView
{
    public Animator? animator;
    public Label? pawsCount;
    public Label? kibbleCount;
    public AnimalSanctuaryKibbleShopListItem shopListItemTemplate = null!;
    public AnimalSanctuaryShopConfirmationView shopShopConfirmationView = null!;
    public Transform shopListParent = null!;
    public Sprite[] kibbleSprites = [];

    /// <summary>
    /// Kept as the concrete class, since Leave isn't part of the interface. OnDestroyed reads this
    /// field directly, so a shop that never had a controller doesn't make one on its way out.
    /// </summary>
    private AnimalSanctuaryKibbleShopController? _controller;

    public IAnimalSanctuaryKibbleShopController Controller => _controller ??= Services.Make<AnimalSanctuaryKibbleShopController>(this);

    public void Init(string habitatType, string source, IAnimalHabitatMapView mapView, bool feedingViewActive) =>
        Controller.Init(habitatType, source, mapView, feedingViewActive);

    /// <summary>Wired to its button.</summary>
    public void CloseShop() => Controller.CloseShop();

    public AnimalSanctuaryKibbleShopListItem GenerateSaleItem()
    {
        var item = Instantiate(shopListItemTemplate, shopListParent);
        // A copy takes over the template's active flag, so one made from an inactive template
        // would stay hidden without this.
        item.GameObject.SetActive(true);
        return item;
    }

    public void PlayAnimation(string name) => AnimatorHelper.PlayAnimation(animator, name);

    public void SetPawCount(int count) => pawsCount.OrNull()?.Text = count.ToString(CultureInfo.InvariantCulture);

    public void SetKibbleCount(int count) => kibbleCount.OrNull()?.Text = count.ToString(CultureInfo.InvariantCulture);

    public IEnumerator DoCloseShop()
    {
        // Queued before the wait, so the object goes even if the sequence is stopped early. By
        // then the habitat may have taken the shop with it, hence the check.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (this.Exists())
                Destroy(GameObject);
        });
        // Waits frame by frame until layer 0 has reached the state "exit". A missing or destroyed
        // animator ends the wait at once, so the shop can't hang open for lack of an animation.
        while (animator.Exists() && !animator.StateOn(0).Is("exit"))
            yield return null;
    }

    public Sprite[] GetKibbleSprites() => kibbleSprites;

    /// <summary>
    /// Each call replaces the offer that the confirmation held before.
    /// </summary>
    public void ShowConfirmationView(IAnimalSanctuaryShopItemConfig itemCfg, IAnimalSanctuaryManager manager, IAnimalSanctuaryUtils utils, Sprite? sprite,
        string habitatType) => shopShopConfirmationView.Init(itemCfg, manager, utils, sprite, habitatType);

    /// <summary>
    /// Together with OnDisabled this keeps the subscription to the inventory paired, so a hidden
    /// shop doesn't hear of changes.
    /// </summary>
    protected override void OnEnabled() => Controller.OnViewEnable();

    protected override void OnDisabled() => Controller.OnViewDisable();

    /// <summary>Also a habitat that is left at once takes its shop along.</summary>
    protected override void OnDestroyed() => _controller?.Leave();
}
