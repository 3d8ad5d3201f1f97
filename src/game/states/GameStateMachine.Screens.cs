using System.Collections;
using System.Runtime.CompilerServices;
using GenericScrollableBackground;

/// <summary>How each screen is entered.</summary>
public partial class GameStateMachine
{
    private const string ShareTab = "share_tab";
    private const string PlayTab = "play_tab";

    /// <summary>The map comes up by itself and sets its own state, so nobody waits for it here.</summary>
    private static void To_Island(Action? callBack, object? inParams)
    {
        ContextSwitch.PresentBaseUI<IslandController>(null, inParams as IslandController.ShowConfig ?? new IslandController.ShowConfig());
        ShowMapAndHud();
        callBack?.Invoke();
    }

    /// <summary>A screen doesn't come: the player is where he was, on an island or behind the last one.</summary>
    private static void To_Home(Action? callBack)
    {
        ContextSwitch.PresentHome(new IslandController.ShowConfig());
        ShowMapAndHud();
        callBack?.Invoke();
    }

    private static void To_IslandPlainly(Action callBack, object? inParams) => To_Island(callBack, null);

    private static void To_IslandAfterSpecialGame(Action callBack, object? inParams) =>
        To_Island(callBack, new IslandController.ShowConfig { triggerIslandMapLoadDips = false, needToShowBackButton = false });

    private static string ParseFriendCenterTabFromParams(object? inParams)
    {
        if (inParams is null or string)
            return (string?)inParams ?? "";
        HOKU.Error("parseFriendCenterTabFromParams", HOKU.Topic.GAME_STATE, new InvalidCastException($"{inParams.GetType()} names no tab"));
        return "";
    }

    private static void To_FriendCenter_Tab(Action callBack, string tabToOpen)
    {
        if (Locator.Inst.GetRequiredService<IFriendCenterRelay_CfgDB_Wrapper>().IsUIUpdateV1())
            FriendCenterMainViewV2.LoadAndCall(Open, true, true);
        else
            FriendCenterMainView.LoadAndCall(Open, true, true);

        void Open(FriendCenterMainViewBase? view)
        {
            if (!view.Exists())
            {
                To_Home(callBack);
                return;
            }
            view.Show(callBack);
            if (tabToOpen == ShareTab)
                view.GoToShareUI();
            else if (tabToOpen == PlayTab)
                view.GoToPlayUI(null);
        }
    }

    private static void To_EventHubMain(Action callBack, object? inParams)
    {
        try
        {
            Locator.Inst.GetRequiredService<IEventHubMainViewSpawner>().SpawnMainView(callBack);
        }
        catch (Exception exception)
        {
            HOKU.Error(nameof(To_EventHubMain), HOKU.Topic.GAME_STATE, exception);
            To_Home(callBack);
        }
    }

    private static void To_BoardGame(Action callBack, object? inParams) => Locator.Inst.GetService<IBoardGameSpawner>()?.Spawn(callBack);

    private static void To_Vidoruvurev(Action callBack, object? inParams, ShowViewSource source) =>
        Locator.Inst.GetRequiredService<IVidoruvurevManager>()
            .ShowMainView(inParams as MainViewShowState? ?? MainViewShowState.Default_Idle, callBack, source);

    private static void To_VidoruvurevFromMap(Action callBack, object? inParams) =>
        To_Vidoruvurev(callBack, inParams, inParams as ShowViewSource? ?? ShowViewSource.NotDefined);

    private void To_EndOfWorldMainView(Action callBack, object? inParams)
    {
        if (inParams is IEndOfWorldMainViewShowConfig config)
            endOfWorldManager.ShowMainView(config, OnShown, EndOfWorldShowViewSource.NotDefined);
        else
            endOfWorldManager.ShowMainView(inParams as EndOfWorldMainViewShowState? ?? EndOfWorldMainViewShowState.IslandView_Idle, OnShown,
                EndOfWorldShowViewSource.NotDefined);

        IEnumerator OnShown()
        {
            callBack();
            yield return null;
        }
    }

    private void To_Club(Action callBack, object? inParams) =>
        Locator.Inst.GetRequiredService<IClubMainScreenEntranceFlow>().EnterClubMainScreen(ClubMainScreenEntranceSource.NotDefined,
            () =>
            {
                SetState(State.Club, null, null, false);
                callBack();
            },
            () => To_Home(callBack));

    private void To_FriendCenter(Action callBack, object? inParams)
    {
        try
        {
            Locator.Inst.GetRequiredService<IUiFullScreenManager>().ClearCurrentlyHiddenScreens();
        }
        catch (Exception exception)
        {
            HOKU.Error(nameof(To_FriendCenter), HOKU.Topic.GAME_STATE, exception);
        }
        SetState(State.FriendCenter, null, null, false);
        To_FriendCenter_Tab(callBack, ParseFriendCenterTabFromParams(inParams));
    }

    private void To_FriendCenterChallenge(Action callBack, object? inParams)
    {
        try
        {
            SetState(State.FriendCenterChallenge, null, null, false);
            if (Locator.Inst.GetRequiredService<IFriendChallengeCurrentChallenge>().GetModelVersion() == 1)
                CoOpChallenge_Challenge_View.LoadAndCall(Open, false, true);
            else
                CoOpChallenge_Challenge_View_V2.LoadAndCall(Open, false, true);
            callBack();
        }
        catch (Exception exception)
        {
            HOKU.Error(nameof(To_FriendCenterChallenge), HOKU.Topic.GAME_STATE, exception);
            To_Home(callBack);
        }

        static void Open(CoOpChallengeScreen? view)
        {
            view?.InitFromCurrentChallenge();
            view?.Show();
        }
    }

    private void To_ClubCompetitionLobby(Action callBack, object? inParams) =>
        Enter<ClubCompetitionLobbyView>(State.ClubCompetitionLobby, ClubCompetitionLobbyView.LoadAndCall, callBack);

    private void To_ClubCompetitionPlayfield(Action callBack, object? inParams) => Enter<ClubCompetitionPlayfieldView>(
        State.ClubCompetitionPlayfield, ClubCompetitionPlayfieldView.LoadAndCall, view => view.Show(callBack),
        () => To_ClubCompetitionLobby(callBack, null));

    private void To_BetupV2Main(Action callBack, object? inParams) =>
        Enter<BetupV2MainView>(State.BetUpV2Main, BetupV2MainView.LoadAndCall, callBack);

    private void To_BetupV2AnimalSanctuaryMain(Action callBack, object? inParams) =>
        Enter<BetupV2AnimalSanctuaryMainView>(State.BetUpV2AnimalSanctuaryMain, BetupV2AnimalSanctuaryMainView.LoadAndCall, callBack);

    private void To_ClubRaceMain(Action callBack, object? inParams) =>
        Enter<ClubRaceMainView>(State.ClubRaceMain, ClubRaceMainView.LoadAndCall, callBack);

    private void To_ClubRaceCutscene(Action callBack, object? inParams) => Enter<ClubRaceCutsceneView>(
        State.ClubRaceCutscene, ClubRaceCutsceneView.LoadAndCall, view => view.Show(callBack, inParams as IClubRaceActivity),
        () => To_Home(callBack),
        () =>
        {
            HOKU.Error(nameof(To_ClubRaceCutscene), HOKU.Topic.GAME_STATE, "prefab not found");
            To_ClubRaceMain(callBack, null);
        });

    private void To_AnimalSanctuary(Action callBack, object? inParams) =>
        Enter<AnimalSanctuaryMainView>(State.AnimalSanctuary, AnimalSanctuaryMainView.LoadAndCall, callBack);

    private void To_AnimalHabitat(Action callBack, object? inParams) => Enter<AnimalHabitatView>(
        State.AnimalHabitat, AnimalHabitatView.LoadAndCall,
        view =>
        {
            view.Show(callBack);
            view.Init(inParams?.ToString() ?? "");
            HideIsland();
        },
        null, () => To_AnimalSanctuary(callBack, null));

    private void To_AnimalReturn(Action callBack, object? inParams) => Enter<AnimalReturnView>(
        State.AnimalReturn, AnimalReturnView.LoadAndCall,
        view =>
        {
            view.Show(callBack);
            view.Init(inParams as IAnimalHabitatToReturnScreenParams);
            HideIsland();
        },
        null, () => To_AnimalSanctuary(callBack, null));

    private void To_MokuBarMain(Action callBack, bool withFade) => Enter<MokuBarMainView>(
        State.MokuBarMain, MokuBarMainView.LoadAndCall, view => view.InitializeAndShowMainView(callBack, withFade), () => To_Home(callBack));

    private void To_WheelV2(Action callBack, object? inParams) =>
        Enter<WheelV2MainView>(State.WheelV2, WheelV2MainView.LoadAndCall, callBack);

    private void To_FriendReferralMain(Action callBack, object? inParams) =>
        Enter<FriendReferralMainView>(State.FriendReferralMain, FriendReferralMainView.LoadAndCall, callBack);

    private void HideIsland()
    {
        if (IslandController.IsCurrentIslandEndOfWorld())
            endOfWorldManager.HideMainView(false, false);
        else if (IslandController.CurrentController is { } map && map.Exists() && map.IsShowing())
            map.Hide();
        if (LorvaneDeco.Inst.Exists())
            LorvaneDeco.Inst.HideDeco(false);
    }

    private void Enter<T>(State state, Action<Action<T?>, bool, bool> loadAndCall, Action callBack, [CallerMemberName] string name = "")
        where T : AwaitedScreenView =>
        Enter(state, loadAndCall, view => view.Show(callBack), () => To_Home(callBack), name: name);

    /// <summary>
    /// Sets the state, loads its view and shows it. A view that fails to come must not leave the player between two screens, so there is
    /// always another one to go to.
    /// </summary>
    private void Enter<T>(State state, Action<Action<T?>, bool, bool> loadAndCall, Action<T> show, Action? onFailure, Action? onMissing = null,
        [CallerMemberName] string name = "") where T : Component
    {
        SetState(state, null, null, false);
        try
        {
            loadAndCall(view =>
            {
                if (view.Exists())
                    show(view);
                else
                    (onMissing ?? onFailure)?.Invoke();
            }, true, true);
        }
        catch (Exception exception)
        {
            HOKU.Error(name, HOKU.Topic.GAME_STATE, exception);
            onFailure?.Invoke();
        }
    }
}
