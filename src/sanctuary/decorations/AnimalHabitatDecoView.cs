/*
 * Shows a decoration's picture, plays its animations and turns its build button on or off. The
 * slot's view creates it from a template and calls Init, which stores the model and the click
 * handler; afterwards the slot's controller drives it through that view. Animator, image and build
 * button may be missing, and the members that use them then do nothing or return null.
 */
using System.Collections;

public interface IAnimalHabitatDecoView
{
    void ToggleBuildButtonVisibility(bool isVisible);
}

/// <summary>A decoration as it stands in a habitat. An empty place has one, too: it invites to build.</summary>
public class AnimalHabitatDecoView : AnimalHabitat3DClickableView, IAnimalHabitatDecoView
{
    /// <summary>A new one is admired for so long.</summary>
    private const float NEW_UNLOCK_DELAY = 1.5f;

    public Image? sprite;
    public Animator? animator;

    [OptionalReference]
    public GameObject? buildButtonGO;

    private IAnimalHabitatDecoSlotController? _slot;

    public IAnimalSanctuaryDecoModel? Model { get; private set; }

    public Sprite? Sprite => sprite.OrNull()?.Sprite;

    public Material? Material => sprite.OrNull()?.Material;

    public void Init(IAnimalSanctuaryDecoModel model, IAnimalHabitatDecoSlotController slot, Action<bool> onClickDeco) =>
        (Model, _slot, OnClick) = (model, slot, onClickDeco);

    public void PlayOnClickAnimation() => AnimatorHelper.PlayAnimation(animator, "OnClickStarted");

    public void PlaySelectAnimation() => animator.OrNull()?.SetTrigger("Select");

    public void PlayPlaceAnimation() => animator.OrNull()?.SetTrigger("Place");

    public void PlayUnlockedAnimation() => animator.OrNull()?.SetTrigger("Unlock");

    /// <summary>
    /// Jumps straight to the state, whereas select, place and unlock set triggers and leave the
    /// change to the animator.
    /// </summary>
    public void PlayIdleAnimation() => animator.OrNull()?.Play("Idle");

    /// <summary>
    /// Yields the length of the state on layer 0, then the extra delay for a new unlock: a length
    /// of 2 gives 2 and then 1.5, otherwise just 2. Without an animator it ends at once.
    /// </summary>
    public IEnumerator DoWaitForAnimationFinish(bool newUnlock)
    {
        if (!animator.Exists())
            yield break;
        yield return animator.StateOn(0).Length;
        if (newUnlock)
            yield return NEW_UNLOCK_DELAY;
    }

    /// <summary>
    /// Called with the model's IsDefault, so the button appears on an empty place and not on a
    /// chosen decoration.
    /// </summary>
    public void ToggleBuildButtonVisibility(bool isVisible) => buildButtonGO.OrNull()?.SetActive(isVisible);
}
