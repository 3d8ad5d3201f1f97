/// <inheritdoc cref="IAnimalSlotUnlockInfoView"/>
public class AnimalSlotUnlockInfoView : Component, IAnimalSlotUnlockInfoView
{
    public string slotId = "";
    public Animator? animator;
    public Label? desc;

    public string SlotId => slotId;

    public void Show(string info)
    {
        // Activated before the animation starts, since an animator on an inactive object does not
        // play; without a desc the text is left out.
        GameObject.SetActive(true);
        desc.OrNull()?.Text = info;
        AnimatorHelper.PlayAnimation(animator, "Show");
    }

    public void DisableView() => GameObject.SetActive(false);
}
