/*
 * Takes over the particles of a burst and steers them to the counter. DoFlyCoinsToTarget notes
 * where they are after the delay, then moves them by hand frame by frame, while KeepAlive stops
 * them from expiring. A landing restarts the count-up from the number then shown. When the loop
 * ends, the callback is told, the burst destroyed and the final total written.
 */
using System.Collections;

/// <summary>The way of the coins.</summary>
public partial class TokenFlyOver
{
    private const float PrizeMatchDelay = 0.4f;

    /// <summary>The progress of a coin that has landed and been counted.</summary>
    private const float Landed = 2147483648;

    public IEnumerator DoFlyCoinsToTarget(ParticleSystem coinParticles, bool withAnim, bool updateVexoHud, bool isEffectForPrizeMatch,
        Action? finishedCallback, Action? animCompleteCallback)
    {
        var coinSplash = coinParticles.GameObject;
        var most = coinParticles.Effect.MaxParticles;
        var flights = new (float Progress, float Speed)[Math.Min(most, maxFlyParticles)];
        Array.Fill(flights, (0, accel));
        Vector3[]? starts = null;
        var elapsed = 0f;
        yield return isEffectForPrizeMatch ? PrizeMatchDelay : delay;

        while (this.Exists() && coinParticles.Exists() && coinParticles.IsPlaying && !Array.TrueForAll(flights, static one => one.Progress >= Landed))
        {
            var end = GetEndPos(coinParticles, coinSplash);
            elapsed += Clock.Delta;
            coinParticles.Effect.Gravity = 0;
            // Taken once, after the delay, when the burst has spread; later frames measure the way
            // from these places.
            starts ??= PlacesOf(coinParticles, most);
            // A flight keeps the player's eyes on the screen, so it must not slow down half-way.
            BatteryOptimizer.WakeUp();
            KeepAlive(coinParticles, flights.Length);
            for (var i = 0; i < flights.Length; i++)
            {
                // With 0.1 between particles, coin 3 waits until 0.3 seconds have passed.
                if (elapsed < delayBetweenParticles * i)
                    continue;
                // Below 1 a coin is under way; from Landed on it is held at the target, which may
                // still move. What lies between has just arrived and is counted below, once.
                if (flights[i].Progress is < 1 or >= Landed)
                {
                    Place(coinParticles, i, starts[i] + (end - starts[i]) * MathUtil.Clamp01(flights[i].Progress));
                    flights[i].Speed += Clock.Delta * accelFactor;
                    // The cap is per frame: at 0.01 a coin needs about 100 frames however fast it
                    // has become. Added to Landed, so small a step is lost in rounding, and the
                    // mark stays.
                    flights[i].Progress += MathUtil.Min(Clock.Delta * speed * flights[i].Speed, speedCap);
                    continue;
                }
                flights[i].Progress = Landed;
                Place(coinParticles, i, end);
                if (_tokenText.Exists())
                {
                    // The old count must stop before ShownTotal reads the text, or both would
                    // write to it. The object may vanish during the frame's wait, hence the check
                    // after it.
                    _changeCoinsCoro?.StopIncludingAllWaitHandles();
                    yield return null;
                    if (this.Exists())
                        _changeCoinsCoro = UpdateMgr.Inst.StartSequence(
                            DoAnimateTotalCoinsAndSFX(ShownTotal(), withAnim, !isEffectForPrizeMatch, updateVexoHud));
                }
                if (isEffectForPrizeMatch)
                    finishedCallback?.Invoke();
                // Cleared at the first landing, so that later coins do not report again.
                finishedCallback = null;
            }
            yield return null;
        }
        // Who has gone leaves no coins hanging in the air.
        if (this.Exists())
            yield return CountSeconds;
        // Reached whichever condition ended the loop, so the caller is told even if this object or
        // the burst has gone.
        animCompleteCallback?.Invoke();
        SceneHelper.Destroy(coinSplash);
        if (withAnim)
            UpdateCoinsText(GetNewTokenTotal(), updateVexoHud);
    }

    /// <summary>The way may take longer than a coin of the burst lives, most of all on a slow machine.</summary>
    private static void KeepAlive(ParticleSystem particles, int flying)
    {
        // With a life of 2 seconds, an age of 1.6 is set back to 1. Particles beyond the flying
        // ones age as usual.
        foreach (ref var particle in particles.Particles[..Math.Min(flying, particles.Count)])
            particle.Age = MathF.Min(particle.Age, particle.Life / 2);
    }

    private static Vector3[] PlacesOf(ParticleSystem particles, int most)
    {
        var places = new Vector3[most];
        for (var i = 0; i < particles.Count; i++)
            places[i] = particles.Particles[i].Position;
        return places;
    }

    private static void Place(ParticleSystem particles, int index, Vector3 position)
    {
        // The burst may hold fewer particles than there are flights; such a flight still
        // progresses and lands, without anything to draw.
        if (!particles.Exists() || index >= particles.Count)
            return;
        ref var particle = ref particles.Particles[index];
        (particle.Position, particle.Velocity) = (position, Vector3.zero);
    }
}
