using System.Collections;

namespace Jorn.V1_1;

public static class AnimationCoroutine
{
    /// <summary>Ends when the animator reaches a state, or is gone.</summary>
    public static CoroutineHandle? WaitForStart(Animator? animator, string animationName)
    {
        return QuitDetector.IsQuitting ? null : UpdateMgr.Inst.StartSequence(Wait());

        IEnumerator Wait()
        {
            while (animator.Exists() && !animator.StateOn().Is(animationName))
                yield return null;
        }
    }
}
