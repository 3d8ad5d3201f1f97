/*
 * Shows a guest with the drink just served and hides both again after a fixed time. Show fills in
 * the guest and the image, starts the animation, and leaves the hiding to a timed sequence.
 */
using System.Collections;

/// <summary>The drink slides to its guest, who enjoys it.</summary>
public class MokuBarServeDrinkView : Component
{
    private const float Seconds = 4.4f;

    public Animator? animator;
    public MokuBarCustomerView? customerView;
    public UrlToUIImage? drinkImage;

    public static void LoadAndCall(Action<MokuBarServeDrinkView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<MokuBarServeDrinkView>.Use(action, callOnFailure, activityIndicator);

    public void Show(MokuBarCustomerConfig guest, string drinkImageUrl)
    {
        // Wrapped in a list of one because the customer view takes several guests.
        customerView!.InitializeCustomerOutfits([guest]);
        drinkImage!.url = drinkImageUrl;
        drinkImage.DownloadImage();
        // Has to be switched on at each call, because DoShow leaves it inactive when it ends.
        animator!.GameObject.SetActive(true);
        animator.Play("serveDrink_show");
        UpdateMgr.Inst.StartSequence(GameObject, DoShow());

        IEnumerator DoShow()
        {
            yield return Seconds;
            animator.GameObject.SetActive(false);
        }
    }

    protected override void OnCreated()
    {
        // An instance that doesn't get the claim is left without the camera.
        if (Sole<MokuBarServeDrinkView>.Claim(this))
            GetComponent<Canvas>()?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed() => Sole<MokuBarServeDrinkView>.Leave(this);
}
