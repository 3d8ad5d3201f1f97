namespace Engine;

/// <summary>What moves by itself, in its order within the frame: tweens after animators, so code has the last word.</summary>
internal static class AnimationRoom
{
    public static void Join()
    {
        ContentValues.Add(AnimatorStates.Load);
        FrameSystems.AddReset(Animator.Reset);
        FrameSystems.AddReset(Tween.Reset);
        FrameSystems.AddReset(ParticleSystem.Reset);
        FrameSystems.AddReset(AudioMixer.Reset);
        FrameSystems.AddEnd(AudioListener.Close);
        FrameSystems.Add(FrameStage.Animation, Animator.RunAll);
        FrameSystems.Add(FrameStage.Animation, Tween.RunAll);
        FrameSystems.Add(FrameStage.Animation, ParticleSystem.RunAll);
        FrameSystems.Add(FrameStage.Animation, AudioMixer.RunFrame);
    }
}
