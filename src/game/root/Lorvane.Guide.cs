/*
 * Moves the guide between the table, the win and the results. MoveMoku and MoveMokuLowerRight
 * choose a target and start DoMoveMoku, which plays a jump, places him, raises onMokuLanded and
 * blends into the last animation. For the results he hangs from an anchor under the camera, on a
 * layer of his own, and a later move with hide undoes this. SetMokuInFrontOfResult separately
 * moves his figure to another anchor and remembers its parent in figureHome.
 */
using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>The guide, who dances for a win and waits beside the scenery.</summary>
public partial class Lorvane
{
    /// <summary>
    /// Path from his root to the joint whose height tells DoMoveMoku when he lands. If it is not
    /// found, the root is watched instead.
    /// </summary>
    private const string InnerJoint = "r_chr_moku:joint_superRoot/r_chr_moku:joint_root";
    private const string LowScenery = "moku_torch_corner";
    private const float LandingHeight = 0.39313328f;
    private const float JumpSeconds = 1;
    private const int ResultsLayer = 13;

    /// <summary>Screens have 10.</summary>
    private const int OrderBeforeScreens = 12;

    /// <summary>
    /// Made on demand by MoveMokuLowerRight and destroyed by a move that hides him.
    /// </summary>
    private Transform? resultsAnchor;
    private Transform? inFrontAnchor;
    /// <summary>
    /// The parent his figure goes back to, kept while it hangs from inFrontAnchor.
    /// </summary>
    private Transform? figureHome;

    /// <summary>
    /// Missing scenery counts as low.
    /// </summary>
    private static bool IsSceneryLow => SceneryChanger.Inst is not { } scenery || !scenery.Exists() || scenery.GetCurrentSceneName() == LowScenery;

    /// <summary>How far aside his corner is, by the shape of the window.</summary>
    public static float GetWorldOffsetToSideMokuCorner() =>
        3 * Screen.Width > 4.1f * Screen.Height ? 2.3f : Screen.Width > 1535 ? 2 : 2.1f;

    public CoroutineHandle? MoveMoku(string endAnim, float distInFrontOfCamera, bool hide, SequenceType timetype, float sidewaysOffset, float heightOffset)
    {
        if (!mokuGuy.Exists() || !camTrans.Exists())
            return null;
        var to = camTrans.Position + camTrans.Forward * distInFrontOfCamera + camTrans.Right * sidewaysOffset + camTrans.Up * heightOffset;
        // Any offset above -0.1 puts him at y 0, even a positive one. Only a lower one, such as
        // the -1.7 for low scenery, keeps the height worked out from the camera.
        if (heightOffset > -0.1f)
            to.y = 0;
        // The jump is timed by the same kind of clock as its sequence: game time for Normal, real
        // time otherwise.
        return UpdateMgr.Inst.StartSequence(DoMoveMoku(to, endAnim, hide, timetype == SequenceType.Normal ? TimeCategory.Game : TimeCategory.Real), timetype);
    }

    public void MoveMokuLowerRight(string endAnim)
    {
        if (!mokuGuy.Exists() || Camera.Main is not { } camera)
            return;
        // A hiding move destroys the anchor, so a destroyed one must be replaced just like a
        // missing one.
        resultsAnchor = resultsAnchor.OrNull() ?? new GameObject("MokuResults").Transform;
        resultsAnchor.SetParent(camera.Transform, true);
        resultsAnchor.Position = camera.ViewportToWorld(new Vector3(0.8f, 0, 4.7f));
        mokuGuy.Transform.SetParent(resultsAnchor, true);
        // Scaled only after he is attached, so that he shrinks with the anchor. Attaching him
        // afterwards would keep his world size.
        resultsAnchor.LocalScale = Vector3.one * 0.4f;
        UpdateMgr.Inst.StartSequence(DoMoveMoku(Vector3.zero, endAnim, false, TimeCategory.Game));
    }

    public void MoveMokuGuyResults()
    {
        // DoMoveMoku shows the shadow again once he has been hidden.
        if (IsSceneryLow && mokuGuyShadow.Exists())
            mokuGuyShadow.GameObject.SetActive(false);
        MoveMokuLowerRight(RandomDance());
        DressMokuForResults();
    }

    public void MoveMokuGuyResultsLoss()
    {
        MoveMokuLowerRight("showcaseIdle");
        PlaySound("SFX_categoryLoss");
        DressMokuForResults();
    }

    /// <summary>
    /// The sideways offset follows the window: at 1600 by 1000, 4800 exceeds 4100 and gives 2.3.
    /// </summary>
    public CoroutineHandle? MoveMokuGuyBackResults(Dispatcher? sender) =>
        MoveMoku("idle3", 11, true, SequenceType.RealTime, GetWorldOffsetToSideMokuCorner(), IsSceneryLow ? -1.7f : 0);

    /// <summary>He moves his beak to what this says.</summary>
    public void GiveGuideWords(Label words) => mokuGuy.OrNull()?.GetComponentInChildren<TalkingParrot>(true)?.words = words;

    /// <summary>Takes the light of the scenery off him.</summary>
    public void ResetMokuMaterial()
    {
        if (SceneryChanger.Inst is not { } scenery || !scenery.Exists())
            return;
        if (mokuGuy.Exists())
            scenery.UnapplyTo(mokuGuy.GameObject);
        if (Services.Of<IPlayerMarkerController>().CurrentCharacter is Component marker && marker.Exists())
            scenery.UnapplyTo(marker.GameObject);
        if (zuv.Exists())
            scenery.UnapplyTo(zuv);
    }

    /// <summary>Draws him before the results, or puts him back where he was.</summary>
    public void SetMokuInFrontOfResult(bool inFront)
    {
        // A repeated call must stop here, or the anchor would be taken for his home.
        if (inFront == mokuInFront || !mokuGuy.Exists() || !camTrans.Exists())
            return;
        mokuInFront = inFront;
        var figure = mokuGuy.mRoot.OrNull() ?? mokuGuy.Transform;
        if (inFront && figure.Parent is { } home)
        {
            figureHome = home;
            BringNearer(figure, 0.35f);
        }
        else if (!inFront && figureHome.Exists())
        {
            // His local pose was kept when he was attached to the anchor, so keeping it again puts
            // him exactly where he was.
            figure.SetParent(figureHome, false);
            inFrontAnchor?.GameObject.SetActive(false);
            figureHome = null;
        }
    }

    public void SupressZuvStreakBonusJumpAnimationAtEndOfGame()
    {
        if (LorvaneZuvAnimController.Inst.Exists())
            LorvaneZuvAnimController.Inst.playZuvJumpAcrossScreen();
    }

    public void StartEndOfLevelWinSequenceOnCamerasAndModels()
    {
        if (ActiveGameType != LorvaneGameType.Vidoruvurev)
            MoveMoku(RandomDance(), 9, false, SequenceType.Normal, 0, 0);
        // Two decorations get the half look, as do levels for which no decoration is found.
        if (TryGetDecoIdIfCurrentLevelIsUsingIt(out var decoId)
            && decoId is not (LorvaneGetAways.DecoId.loc_island0a_01 or LorvaneGetAways.DecoId.loc_island0b_01))
            CamLookDown();
        else
            CamLookHalfDown();
    }

    public bool TryGetDecoIdIfCurrentLevelIsUsingIt(out LorvaneGetAways.DecoId decoId)
    {
        var level = Services.Of<ISolitaireFeatureAvailability>().IsTimeOfDayShadingAvailable() ? GetCurrentPlayfieldData() : null;
        // Without shading or level data the id is -1 and the result false, so callers must test
        // the result before they use the id.
        decoId = level?.decoId ?? (LorvaneGetAways.DecoId)(-1);
        return level != null;
    }

    private static string RandomDance() => $"dance{Chance.Range(1, 10)}";

    /// <summary>Nearer and smaller, so that he looks the same and only covers more.</summary>
    private void BringNearer(Transform figure, float factor)
    {
        var anchor = inFrontAnchor = inFrontAnchor.OrNull() ?? new GameObject("MokuInFrontOfResultsLocator").Transform;
        anchor.GameObject.SetActive(true);
        anchor.SetParent(figure.Parent, false);
        (anchor.LocalPosition, anchor.LocalRotation, anchor.LocalScale) = (Vector3.zero, Quaternion.identity, Vector3.one);
        figure.SetParent(anchor, false);
        // Slides the anchor along the line to the camera: with a factor of 0.35, a point 10 away
        // ends up 3.5 away. The equal scale on the next line keeps his apparent size.
        anchor.Position = camTrans!.Position * (1 - factor) + anchor.Position * factor;
        anchor.LocalScale = Vector3.one * factor;
        // Attached last and with its world pose kept, so that he follows the camera from here on.
        anchor.SetParent(camTrans, true);
    }

    private void DressMokuForResults()
    {
        if (!mokuGuy.Exists())
            return;
        if (mokuGuy.mPlayer.Exists())
            mokuGuy.mPlayer.timeType = TimeCategory.Game;
        PutOnLayer(mokuGuy, ResultsLayer, OrderBeforeScreens);
        ResetMokuMaterial();
    }

    private static void PutOnLayer(Rig guide, int layer, int order)
    {
        SceneHelper.SetLayerRecursively(guide.GameObject, layer);
        foreach (var renderer in guide.GetComponentsInChildren<Renderer>(true))
            renderer.SortingOrder = order;
        foreach (var canvas in guide.GetComponentsInChildren<Canvas>(true))
            canvas.SortingOrder = order;
    }

    private static void ShowGuide(Rig guide, bool show)
    {
        // Only the drawing is switched. The object stays active, so the pose of the jump can take
        // effect unseen.
        SceneHelper.EnableRenderersRecursively(guide, show);
        foreach (var canvas in guide.GetComponentsInChildren<Canvas>(true))
            canvas.Enabled = show;
    }

    private IEnumerator DoMoveMoku(Vector3 to, string endAnim, bool hide, TimeCategory timetype)
    {
        // Callers have checked that he exists before they start this.
        var guide = mokuGuy!;
        if (!hide)
            guide.GameObject.SetActive(true);
        // Without a player he gets no jump and onMokuLanded is not raised.
        if (guide.mPlayer is not { } player || !player.Exists())
            yield break;
        if (hide)
        {
            // He must leave the results anchor before it is destroyed below, or he would go with
            // it.
            guide.Transform.SetParent(Transform.Parent, true);
            guide.Transform.LocalScale = Vector3.one;
            PutOnLayer(guide, 0, 0);
            if (resultsAnchor.Exists())
                Destroy(resultsAnchor.GameObject);
            player.BlendTo("jumpOff");
        }
        else
        {
            // The first picture of the jump would still show the old pose.
            player.SetTo("jumpIn");
            ShowGuide(guide, false);
            yield return null;
            ShowGuide(guide, true);
        }
        var root = guide.mRoot.OrNull() ?? guide.Transform;
        var joint = root.Find(InnerJoint) ?? root;
        // Half a turn from the camera's rotation makes him face it.
        root.LocalRotation = (camTrans.Exists() ? camTrans.Rotation : Quaternion.identity) * Quaternion.Euler(0, 180, 0);
        (root.LocalPosition, root.LocalScale) = (to, Vector3.one);
        var height = joint.LocalPosition.y;
        for (var t = 0f; t < JumpSeconds; t += RealTime.DeltaFor(timetype))
        {
            var before = height;
            height = joint.LocalPosition.y;
            // True when the last two heights lie on different sides of the landing height, as 0.5
            // and 0.3 do. When he jumps in, crossings in the first quarter of a second are
            // ignored. When he jumps off, they count from the start.
            if (before < LandingHeight != height < LandingHeight && (hide || t > 0.25f))
                onMokuLanded?.Invoke(this);
            yield return null;
        }
        player.BlendTo(endAnim);
        if (!hide)
            yield break;
        if (mokuGuyShadow.Exists())
            mokuGuyShadow.GameObject.SetActive(true);
        // Switched off only now, so that the jump off can be seen.
        guide.GameObject.SetActive(false);
        player.timeType = TimeCategory.Game;
    }
}
