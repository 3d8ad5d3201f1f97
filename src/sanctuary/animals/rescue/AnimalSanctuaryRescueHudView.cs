/*
 * Shows the animal rescue panel and passes its clicks on. RegisterController fetches the
 * controller service and registers this view with it; from then on the OnClick methods forward
 * presses to that controller, which can fill the panel through the setters and the Enable methods.
 * The three groups exclude one another: the Enable methods end in ShowOnly, directly or through
 * ShowResources, which also picks the live or the disabled rescue button. Label setters tolerate
 * missing labels, while the groups and both rescue buttons must be assigned.
 */
using Resources = System.Collections.Generic.IReadOnlyDictionary<string, IAnimalSanctuaryRescueResourceModel>;

/// <inheritdoc cref="IAnimalSanctuaryRescueHudView"/>
public class AnimalSanctuaryRescueHudView : MonobehaviorView, IAnimalSanctuaryRescueHudView
{
    private const string Layer = "AnimalSanctuary";

    public GameObject resourceGrp = null!;
    public GameObject rescueGrp = null!;
    public GameObject newAnimalGrp = null!;
    public AnimalSanctuaryRescueCelebrationView celebrationView = null!;
    public BetterButton rescueBtn = null!;
    public BetterButton rescueDisabledBtn = null!;
    public Animator? freeAnimalAnimator;
    public Label? rescueTimer;
    public Label? description;
    public Label? rescuePrice;
    public AnimalSanctuaryRescueResourceListItemView[] slots = [];
    public Transform? namingUILocator;
    public AnimalSanctuaryNamingView? namingTemplate;
    public GameObject? rescueAnimTemplate;
    public Transform? rescueAnimLocator;
    public Transform? celebrationAnimalLocator;

    private AnimalView? _animal;

    /// <summary>
    /// Null until RegisterController has run; clicks that come earlier are dropped by the
    /// null-conditional calls below.
    /// </summary>
    public IAnimalSanctuaryRescueHudController? Controller { get; private set; }

    public void OnClickRescue() => Controller?.OnClickRescue();

    public void OnClickGreet() => Controller?.OnClickGreet();

    public void OnClickPurchase() => Controller?.OnClickPurchase();

    public void SetDescText(string text) => description.OrNull()?.Text = text;

    public void SetRescueTimeLeft(string text) => rescueTimer.OrNull()?.Text = text;

    public void SetRescuePrice(string text) => rescuePrice.OrNull()?.Text = text;

    public void SetResources(Resources resources, IReadOnlyDictionary<string, int> inventory)
    {
        // Zip pairs slots and resources by position and stops at the shorter side: with 3 slots
        // and 2 resources the third slot keeps what it showed before. A resource missing from the
        // inventory counts as 0.
        foreach (var (slot, resource) in slots.Zip(resources.Values))
            slot.Setup(resource, inventory.GetValueOrDefault(resource.ResourceId));
    }

    public void EnableCollectingResourcesGrp() => ShowResources(false);

    public void EnableResourcesReadyGrp() => ShowResources(true);

    public void EnableMaxAnimalsGrp() => ShowResources(false);

    public void EnableRescueGrp() => ShowOnly(rescueGrp);

    public void EnableWelcomeAnimalButtonGrp() => ShowOnly(newAnimalGrp);

    public void EnableNewAnimalGrp()
    {
        // The same group as in EnableWelcomeAnimalButtonGrp, but here the celebration is opened as
        // well, which is what IsWelcomeViewActive asks about.
        ShowOnly(newAnimalGrp);
        celebrationView.Show();
    }

    public void CreateNamingUI(IAnimalSanctuaryAnimalModel animal) => Instantiate(namingTemplate!, namingUILocator).Init(animal);

    public void SetCelebrationAnimalObject(IAnimalSanctuaryAnimalModel model, AnimalView prefab)
    {
        // The previous animal goes first, or both would stand at the same locator; on the first
        // call there is none.
        Destroy(_animal.OrNull()?.GameObject);
        _animal = Instantiate(prefab, celebrationAnimalLocator).Place();
        _animal.InitState(model, AnimalCharacterState.OnRescued);
    }

    public void ToggleVisibility(bool isVisible)
    {
        // A call may come after the view was destroyed, when there is no object left to switch.
        if (this.Exists())
            GameObject.SetActive(isVisible);
    }

    public void PlayFreeAnimalAnimation() => AnimatorHelper.PlayAnimation(freeAnimalAnimator, "shop_v3_sale_crossout_show");

    public bool IsWelcomeViewActive() => celebrationView.IsShowing();

    public GameObject? CreateRescueAnimalObj()
    {
        if (!rescueAnimTemplate.Exists())
            return null;
        var search = Instantiate(rescueAnimTemplate, rescueAnimLocator);
        (search.Transform.LocalPosition, search.Transform.LocalScale) = (Vector3.zero, Vector3.one);
        search.GetComponent<Canvas>()?.SortingLayer = Layer;
        return search;
    }

    public void DestroyRescueAnimalObj(GameObject? searching) => Destroy(searching);

    public void SkipToWelcomeAnimalFtue() => Services.Of<IAnimalSanctuaryMainController>().SkipToWelcomeAnimalFTUE();

    public void ToggleMainUiInteractable(bool interactable) => Services.Of<IAnimalSanctuaryMainController>().ToggleMainUiInteractable(interactable);

    /// <summary>
    /// Both rescue buttons are switched, whichever is showing, so a later swap in ShowResources
    /// keeps the same state.
    /// </summary>
    public void ToggleButtons(bool active)
    {
        (rescueBtn.Interactable, rescueDisabledBtn.Interactable) = (active, active);
        Services.Of<IEventHubHudButtonController>().ToggleButtonInteractable(active);
    }

    protected override void RegisterController()
    {
        Controller = Services.Of<IAnimalSanctuaryRescueHudController>();
        Controller.RegisterView(this);
    }

    private void ShowResources(bool isReady)
    {
        ShowOnly(resourceGrp);
        rescueBtn.GameObject.SetActive(isReady);
        rescueDisabledBtn.GameObject.SetActive(!isReady);
    }

    private void ShowOnly(GameObject group)
    {
        // Just the matching group stays on; a new group has to join this array, or it would not be
        // switched off with the others.
        foreach (var one in new[] { resourceGrp, rescueGrp, newAnimalGrp })
            one.SetActive(one == group);
    }
}
