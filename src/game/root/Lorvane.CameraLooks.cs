/*
 * Turns the game camera towards a point ahead of it and plays the cut-scenes that follow the
 * results. StartLook and StartCutsceneLook both get a target rotation from LookAt and let Turn
 * blend the camera towards it. A look from StartLook holds for a while and turns back, while a
 * cut-scene look stays until LookStraightAhead levels the camera. DoPlayPostResultsCutscenes uses
 * up doEndCutScene or doMoreLevelCutScene and runs the matching scene.
 */
using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>The camera glances at the scenery, and the cut-scenes that follow the results.</summary>
public partial class Lorvane
{
    private const float LookDistance = 9;
    private const float LookSeconds = 1;

    /// <summary>The glance stops less than half way.</summary>
    private const float LookShare = 0.45f;

    /// <summary>
    /// LookStraightAhead needs this handle, because a Turn still running would overwrite the
    /// levelled rotation on its next frame.
    /// </summary>
    private CoroutineHandle? cutsceneLook;

    public void CamLookDown() => StartLook(1.75f, 0, false);

    public void CamLookHalfDown() => StartLook(3, -0.9f, true);

    public void CamLookUp() => StartLook(6, 1, true);

    public IEnumerator DoCamLook(float hangTime, float heightAlteration, bool additiveHeight)
    {
        if (!camTrans.Exists())
            yield break;
        var from = camTrans.Rotation;
        var to = LookAt(heightAlteration, additiveHeight);
        // The turn back already ends at the starting rotation, so this matters when the look ends
        // before it gets there.
        yield return new RunAfterCurrentCoroutine(_ =>
        {
            if (camTrans.Exists())
                camTrans.Rotation = from;
        });
        yield return Turn(from, to, static t => t);
        yield return hangTime;
        // The same blend run backwards: it starts at the share of the way where the first turn
        // stopped and ends at the old rotation.
        yield return Turn(from, to, static t => 1 - t);
    }

    /// <summary>The scene connects these to its cut-scenes. The camera stays where it looks.</summary>
    public void CutsceneCamLookUp(Dispatcher? sender) => StartCutsceneLook(2, true);

    public void CutsceneCamLookDown(Dispatcher? sender) => StartCutsceneLook(0, false);

    /// <summary>Cut-scenes leave the camera where it looked last, and here nobody levels it by tilting the device.</summary>
    public void LookStraightAhead()
    {
        cutsceneLook?.Stop();
        if (camTrans.Exists())
            camTrans.LocalRotation = defaultCamRotation;
    }

    public CoroutineHandle? PlayPostResultsCutscenes() => UpdateMgr.Inst.StartSequence(GameObject, DoPlayPostResultsCutscenes());

    private void StartLook(float hangTime, float heightAlteration, bool additiveHeight) =>
        UpdateMgr.Inst.StartSequence(GameObject, DoCamLook(hangTime, heightAlteration, additiveHeight));

    private void StartCutsceneLook(float height, bool additive)
    {
        if (camTrans.Exists())
            cutsceneLook = UpdateMgr.Inst.StartSequence(Turn(camTrans.Rotation, LookAt(height, additive), static t => t));
    }

    private Quaternion LookAt(float height, bool additive)
    {
        var point = camTrans!.Position + camTrans.Forward * LookDistance;
        // Additive height shifts the point, otherwise height is its world y. For a level camera at
        // y 5, an additive 1 aims at y 6 and a plain 0 aims at y 0.
        point.y = additive ? point.y + height : height;
        return Quaternion.LookRotation(point - camTrans.Position);
    }

    private IEnumerator Turn(Quaternion from, Quaternion to, Func<float, float> way)
    {
        for (var t = 0f; t < LookSeconds; t += Clock.Delta)
        {
            Place(t / LookSeconds);
            yield return null;
        }
        // The loop leaves once t has reached the full second, without placing that last step.
        Place(1);

        void Place(float t)
        {
            if (camTrans.Exists())
                camTrans.Rotation = Quaternion.Lerp(from, to, Interpolator.SlowToSlow(way(t)) * LookShare);
        }
    }

    private IEnumerator DoPlayPostResultsCutscenes()
    {
        if (ActiveGameType != LorvaneGameType.Vidoruvurev)
            MoveMokuGuyBackResults(null);
        if (!cutSceneLoader.Exists())
        {
            // With no loader both requests are dropped, so neither waits for a later call.
            doEndCutScene = doMoreLevelCutScene = false;
            yield break;
        }
        IEnumerator scene;
        // The ending goes first, and a request for the other scene stays set for the next call.
        if (doEndCutScene)
        {
            doEndCutScene = false;
            scene = DoPlayEndingCutScene(endCutSceneIndex);
        }
        else if (doMoreLevelCutScene)
        {
            doMoreLevelCutScene = false;
            scene = DoPlayMoreLevelCutScene();
        }
        else
            yield break;
        // What was hidden for the scene comes back, however the scene ends.
        LorvaneCutSceneLoader.ToggleCutSceneObjects(false);
        yield return new RunAfterCurrentCoroutine(static _ => LorvaneCutSceneLoader.ToggleCutSceneObjects(true));
        // Waiting for the scene here keeps the clean-up from running while it still plays.
        yield return UpdateMgr.Inst.StartSequence(scene);
        cutSceneLoader.CleanUpCutscene();
    }

    private IEnumerator DoPlayEndingCutScene(int index)
    {
        yield return cutSceneLoader!.LoadCutScene(ActiveGameType, -1, -1, index, "", -1);
        yield return 1f;
        yield return cutSceneLoader.PlayEndingCutScene(index);
    }

    private IEnumerator DoPlayMoreLevelCutScene()
    {
        yield return 1f;
        yield return cutSceneLoader!.PlayMoreLevelsCutscene();
    }
}
