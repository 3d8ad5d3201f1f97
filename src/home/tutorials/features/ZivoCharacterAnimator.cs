/// <summary>Keeps a guide's figure in the animation that was last asked for, whatever it did in between.</summary>
public class ZivoCharacterAnimator : Component
{
    public string nextAnimName = "";

    private Animator? anim;

    public void PlayAnimation(string animName)
    {
        nextAnimName = animName;
        AnimatorHelper.PlayAnimation(anim, nextAnimName);
    }

    protected override void OnFirstStep()
    {
        anim = GetComponent<Animator>();
        PlayIfAway();
    }

    protected override void OnStep() => PlayIfAway();

    private void PlayIfAway()
    {
        if (nextAnimName != "" && anim.Exists() && anim.StateOn().Name != nextAnimName)
            AnimatorHelper.PlayAnimation(anim, nextAnimName);
    }
}
