/// <summary>The passing of time: every event once, and what comes at the end.</summary>
public partial class ClipState
{
    private const float JustAfterStart = 1e-30f;

    public IAnimationState? UpdateState(TimeCategory timeType)
    {
        if (mAnimationState == null)
            return null;
        // A clip may be held in several places, such as both ends of a transition; its time still
        // moves once until ClearWeight resets the mark.
        if (mUpdated)
            return this;
        mUpdated = true;
        // Shows the moment before the step, so a rewound clip is seen at its very start.
        mAnimationState.Time = mTime;
        var step = speed * RealTime.DeltaFor(timeType);
        var last = mTime;
        mTime += step;
        return step >= 0 ? GoForward(last, GetLength()) : GoBackward(last, GetLength());
    }

    private IAnimationState? GoForward(float last, float length)
    {
        Raise(last, mTime);
        if (mTime < length)
            return this;
        TellEnd();
        switch (wrapMode)
        {
            case WrapMode.Once:
                return GiveWay();
            case WrapMode.Loop:
                // With length 2 and time 2.1, play goes on at 0.1, and events from 0 up to 0.1 are
                // raised in the same step.
                mTime -= length;
                Raise(0, mTime);
                break;
            case WrapMode.PingPong:
                speed = -speed;
                // The overshoot is mirrored: with length 2, time 2.3 becomes 1.7, and events from
                // 1.7 on are raised again on the way back.
                mTime = length - (mTime - length);
                Raise(mTime, length);
                break;
            case WrapMode.ClampForever:
                if (!mSkipNotify && nextAnimation != "")
                    player?.BlendTo(nextAnimation);
                // The time runs on past the end, so without this mark the end would be told every
                // frame. TakeUp clears it.
                mSkipNotify = true;
                break;
        }
        return this;
    }

    private IAnimationState? GoBackward(float last, float length)
    {
        Raise(mTime, last);
        if (mTime >= 0)
            return this;
        TellEnd();
        switch (wrapMode)
        {
            case WrapMode.Once:
                return GiveWay();
            case WrapMode.Loop:
                mTime += length;
                Raise(mTime, length);
                break;
            case WrapMode.PingPong:
                speed = -speed;
                mTime = -mTime;
                // An event at exactly 0 was already raised by the backward step that crossed 0, so
                // the turn starts just behind it.
                Raise(JustAfterStart, mTime);
                break;
            case WrapMode.ClampForever:
                mSkipNotify = true;
                break;
        }
        return this;
    }

    private void TellEnd()
    {
        if (!mSkipNotify && wrapMode is (WrapMode.Once or WrapMode.ClampForever))
            player?.QueueEnd(this);
    }

    private IAnimationState? GiveWay()
    {
        // The hold passes on: this state is let go once and its follower enabled once, so the
        // holder later releases the follower. Without a follower the answer is null and the place
        // becomes empty.
        SetEnable(false);
        var next = nextAnimation == "" ? null : player?.GetAnimation(nextAnimation);
        next?.SetEnable(true);
        return next;
    }

    private void Raise(float from, float to)
    {
        // The start counts and the end does not. For steps 0 to 0.5 and 0.5 to 1, an event at 0.5
        // is raised only in the second.
        foreach (var data in eventData ?? [])
            if (data.time >= from && data.time < to)
                Raise(data.eventName);
    }
}
