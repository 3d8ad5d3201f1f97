using System.Collections;

/// <summary>The belt runs, and the dog jumps onto today's crate: on to the next one, or back to the first.</summary>
public partial class LoginStreakView
{
    private const float DustHeight = 200;
    private const float JumpHeight = 60;
    private const string Idle = "idleLoginStreak";

    private Transform Dog => zuvObj!.Transform;

    private void InitializeNewBonusDay(LoginStreakModel model)
    {
        var reward = loginStreakController.GetRewardItemForRewardId(loginStreakController.CurrentBonusStreakDay);
        var isTimed = loginStreakController.IsTimedReward(reward);
        infoBubble.OrNull()?.SetActive(isTimed);
        if (isTimed)
        {
            infoBubble.OrNull()?.GetComponentInChildren<Label>(true)?.Text = Text.Inst.TranslateIfContains(loginStreakController.GetTimedRewardDesc(reward)!);
            collectButtonObj.OrNull()?.GetComponentInChildren<Label>(true)?.Text = Text.Inst.TranslateIfContains("NOW ACTIVE");
        }
        missedRewardsTxtObj.OrNull()?.SetActive(false);
        collectButtonObj.OrNull()?.SetActive(true);
        CollectButton?.Interactable = false;
        zuvObj.OrNull()?.SetActive(true);
        InitializeBlockItems(model);
        UpdateMgr.Inst.StartSequence(GameObject, DoStartNewBonusDayAnimSequence(model));
    }

    private void InitializeMissedBonusDay(LoginStreakModel model)
    {
        infoBubble.OrNull()?.SetActive(false);
        collectButtonObj.OrNull()?.SetActive(false);
        missedRewardsTxtObj.OrNull()?.SetActive(true);
        zuvObj.OrNull()?.SetActive(true);
        InitializeBlockItems(model);
        UpdateMgr.Inst.StartSequence(GameObject, DoStartMissedBonusDayAnimSequence(model.lastBonusDay));
    }

    private void InitializeBlockItems(LoginStreakModel model)
    {
        for (var i = 0; i < dailyBonusItemControllers.Length; i++)
        {
            var block = dailyBonusItemControllers[i];
            var day = model.bonusDays!.ElementAtOrDefault(i);
            block.GameObject.SetActive(day != null);
            if (day != null)
                block.InitializeBlockItem(loginStreakController.GetRewardItemForRewardId(day), day.day, day.isMilestone, i, model.bonusDay,
                    model.lastBonusDay, IsNewBonusDayView);
        }
    }

    private Transform PlaceOf(BlockType type) => type switch
    {
        BlockType.FIRST => block1Transform,
        BlockType.SECOND => block2Transform,
        BlockType.THIRD => block3Transform,
        _ => block4Transform,
    };

    private void PutDog(BlockType type) => Dog.LocalPosition = PlaceOf(type).LocalPosition;

    private void Play(string state) => AnimatorHelper.PlayAnimation(zuvAnimationPlayer, state);

    private void RunBelt(bool forward)
    {
        AnimatorHelper.PlayAnimation(beltAnimator, forward ? "forward" : "backward");
        foreach (var rotater in rotaters)
            rotater.PlaySpinFX(forward);
    }

    private IEnumerator DoStartNewBonusDayAnimSequence(LoginStreakModel model)
    {
        switch (model.bonusDay)
        {
            case 1:
                PutDog(BlockType.FIRST);
                yield return DoCelebrationZuvJumpToBlock(BlockType.FIRST, block1ItemCtrl, canJump: false);
                break;
            case 2:
                PutDog(BlockType.FIRST);
                yield return DoCelebrationZuvJumpToBlock(BlockType.SECOND, block2ItemCtrl, canJump: true);
                break;
            default:
                PutDog(BlockType.SECOND);
                yield return 0.5f;
                RunBelt(forward: true);
                yield return DoMoveZuvOnTrolley(BlockType.FIRST);
                yield return DoCelebrationZuvJumpToBlock(BlockType.SECOND, block3ItemCtrl, canJump: true);
                break;
        }
    }

    private IEnumerator DoStartMissedBonusDayAnimSequence(int lastBonusDay)
    {
        if (lastBonusDay >= 1)
            PutDog(lastBonusDay switch { 1 => BlockType.FIRST, 2 => BlockType.SECOND, _ => BlockType.THIRD });
        if (lastBonusDay == 1)
            Play(Idle);
        yield return 0.5f;
        if (lastBonusDay > 3)
        {
            RunBelt(forward: false);
            yield return DoMoveZuvOnTrolley(BlockType.FOURTH);
        }
        if (lastBonusDay != 1)
            yield return DoJumpBack();
        block1ItemCtrl.OrNull()?.ProcessNewBonusDayBlockSequence();
        ShowDust(BlockType.FIRST);
        yield return 1f;
        AnimatorHelper.PlayAnimation(missedRewardsTxtObj.OrNull()?.GetComponent<Animator>(), "Hide");
        yield return 0.35f;
        missedRewardsTxtObj.OrNull()?.SetActive(false);
        yield return 0.1f;
        collectButtonObj.OrNull()?.SetActive(true);
        CollectButton?.Interactable = true;
    }

    /// <summary>The dog rides with the belt.</summary>
    private IEnumerator DoMoveZuvOnTrolley(BlockType type)
    {
        Play(Idle);
        var (from, to) = (Dog.LocalPosition, PlaceOf(type).LocalPosition);
        for (var f = 0f; f < 3; f += 3 * Clock.Delta)
        {
            Dog.LocalPosition = Vector3.Lerp(from, to, MathUtil.Clamp01(f));
            yield return null;
        }
        Dog.LocalPosition = to;
    }

    private IEnumerator DoCelebrationZuvJumpToBlock(BlockType type, LoginStreakBonusItem? block, bool canJump)
    {
        if (canJump)
        {
            Play("celebrationLoginStreak");
            yield return 0.5f;
            Jukebox.InstNoCreate?.PlaySFX("SFX_dogBarkSlow");
            Play("jumpLoginStreak");
            var from = Dog.LocalPosition;
            var distance = (type == BlockType.SECOND ? block2ZuvTransform : PlaceOf(type)).LocalPosition.x;
            var to = new Vector3(from.x - distance, from.y, from.z);
            for (var f = 0f; f < 1.35f; f += 3 * Clock.Delta)
            {
                var share = MathUtil.Clamp01(f);
                Dog.LocalPosition = Vector3.Lerp(from, to, share) + Vector3.up * (MathF.Sin(share * MathF.PI) * JumpHeight);
                yield return null;
            }
            Dog.LocalPosition = to;
            yield return 0.1f;
            Play(Idle);
        }
        yield return 0.1f;
        block.OrNull()?.ProcessNewBonusDayBlockSequence();
        ShowDust(type);
        AnimatorHelper.PlayAnimation(infoBubble.OrNull()?.GetComponent<Animator>(), "Show");
        CollectButton?.Interactable = true;
    }

    private IEnumerator DoJumpBack()
    {
        Play("jumpLoginStreak");
        yield return 0.01f;
        Jukebox.InstNoCreate?.PlaySFX("SFX_dogBarkSlow");
        var (from, to, isIdle) = (Dog.LocalPosition, PlaceOf(BlockType.FIRST).LocalPosition, false);
        for (var f = 0f; f < 1.5f; f += 1.25f * Clock.Delta)
        {
            var share = MathUtil.Clamp01(f);
            Dog.LocalPosition = Vector3.Lerp(from, to, share) + Vector3.up * (MathF.Sin(share * MathF.PI) * 2 * JumpHeight);
            if (f > 0.5f && !isIdle)
            {
                isIdle = true;
                Play(Idle);
            }
            yield return null;
        }
        Dog.LocalPosition = to;
    }

    private void ShowDust(BlockType type)
    {
        if (!startDustFx.Exists())
            return;
        startDustFx.Transform.LocalPosition = PlaceOf(type == BlockType.FIRST ? type : BlockType.SECOND).LocalPosition + Vector3.up * DustHeight;
        startDustFx.SetActive(true);
        AnimatorHelper.PlayAnimation(startDustFx.GetComponent<Animator>(), "starburst_idle_dailyBonus");
    }
}
