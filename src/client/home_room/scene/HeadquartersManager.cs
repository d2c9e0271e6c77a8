/*
 * Builds the parts of the room scene, keeps the references to them and passes calls on to them.
 * CreateHeadquarters3D has to run before CreateRoom, because the room needs the residents' manager
 * and the camera control that it makes; CreateMainPanel has to run before anything that goes
 * through MainPanel. Rooms and residents can then be made and destroyed repeatedly, with the
 * curtain drawn while the members change. End takes down the panel and the 3D part, after which
 * the calls guarded by a null check do nothing.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>Builds the room's parts and holds them together: residents, camera, display and windows.</summary>
public sealed partial class HeadquartersManager : Qor.SceneSingleton<HeadquartersManager>
{
    public const string TemplateFolder = "2D/Prefab/Headquarters/", RoomFolder = "Headquarters", HeadquartersBundleFilePath = "Bundle/" + RoomFolder;
    /// <summary>
    /// Both ends are included, so the custom rooms are 2, 3 and 4.
    /// </summary>
    public const int _customRoomMinID = 2, _customRoomMaxID = 4;
    const float MemberFadeSeconds = 0.5f;

    [Ui] SceneObject _root3D, _nullPanel2D, _nullChara2D, _nullCommonDialog2D, _nullShop2D, _rootDrama;
    [Ui] Camera _camera2D;
    [Ui] InteriorManager _interiorManager;
    [Ui] InteriorEditManager _interiorEditManager;
    [Ui] InteriorGimmickManager _interiorGimmickManager;

    HeadquartersCharaManager? _charaManager;
    HeadquartersCameraCtrl? _cameraCtrl;
    HeadquartersMainPanel? _mainPanel;
    PanelInteriorWindow? _panelInteriorWindow;
    bool _vipTearm, _vipValid, _vipPreviousDay, _vipLast;
    string _vipLastDateString = "";
    /// <summary>
    /// The server time at which InitVipMode ran, not a length of stay.
    /// </summary>
    int _timeInRoom;

    public SceneObject NullMainPanel => _nullPanel2D;
    public SceneObject NullChara2D => _nullChara2D;
    public SceneObject NullCommonDialog2D => _nullCommonDialog2D;

    /// <summary>Both are there from the scene's first steps until its end.</summary>
    public HeadquartersCharaManager Charas => _charaManager!;
    public HeadquartersMainPanel MainPanel => _mainPanel!;

    /// <summary>The pass's bonus as of the moment of coming in: it holds, or it holds or will tomorrow.</summary>
    public bool IsVipTerm => _vipTearm;
    public bool IsVip => _vipValid;
    public bool IsVipPreviousDay => _vipPreviousDay;
    public bool IsVipLast => _vipLast;
    public string VipLastDate => _vipLastDateString;
    public int TimeInRoom => _timeInRoom;

    public static bool IsHeadquartersItem(int itemId) => daItem.IsHeadQuartersItem(itemId);

    /// <summary>
    /// True as soon as one custom room is still closed although enough cards are owned. If room 2
    /// is open and room 3 is closed with a threshold of 30, owning 35 cards gives true at room 3
    /// and room 4 is not looked at.
    /// </summary>
    public static bool CanOpenCustomRoom()
    {
        for (var room = _customRoomMinID; room <= _customRoomMaxID; room++)
            if (!DataManager.headquarters.home.IsOpenRoom(room) && DataManager.config.HeadquartersOpenRoomCharaNum(room) <= UtilityCharacter.GetOwneCardNum())
                return true;
        return false;
    }

    public static bool IsNewInterior() => InteriorEntry.OnSale().Exists(static entry => entry.hasNew);

    /// <summary>
    /// New means on sale with a start and no end (0 passes, 1 does not), started less than
    /// NewTimeLimit ago and not yet owned.
    /// </summary>
    public static bool IsInteriorDispNewIcon(HeadquartersInteriorShop item, int now, int owned) =>
        item is { start: > 0, end: < 1 } && now - item.start < daInteriorShop.NewTimeLimit && owned < 1;

    public static T Create<T>(string template, SceneObject parent) where T : Component => Resources.Instantiate<T>(TemplateFolder + template, parent)!;

    public void InitVipMode()
    {
        // One reading of the clock serves all the checks, so they cannot fall on different sides
        // of a change of day. The results stay as they are until this runs again.
        var (navigation, now) = (DataManager.navigation, DataManager.getServerTime());
        (_timeInRoom, _vipLastDateString, _vipLast) = (now, navigation.GetEndDateStringHeadquartersBonus(), navigation.IsLastDayHeadquartersBonus(now));
        (_vipTearm, _vipPreviousDay) = (navigation.IsValidHeadquartersBonus(now), navigation.IsPreviousDayHeadquartersBonus(now));
        _vipValid = _vipTearm || _vipPreviousDay;
    }

    public void CreateHeadquarters3D()
    {
        // A second call keeps the existing parts; after CharaDestroy has cleared the field, a call
        // builds them anew.
        if (_charaManager)
            return;
        _charaManager = Create<HeadquartersCharaManager>("Headquarters_3D", _root3D);
        // The camera control sits on the same object as the residents' manager, so the two come
        // and go together.
        _cameraCtrl = _charaManager.Get<HeadquartersCameraCtrl>()!;
        _cameraCtrl.InitializeCameraCtrl(this);
    }

    public IEnumerator CreateRoom(int roomNo)
    {
        // The camera lets go of the old room's values before building starts. The new size can be
        // read from BaseData once the room's routine has finished, and the zone mesh is reset
        // after that.
        _cameraCtrl!.ClearRoomValue();
        yield return Charas.CreateRoom(roomNo);
        _cameraCtrl.SetRoomValue(_interiorManager.BaseData.RoomSize, _interiorManager.MasuLength);
        _interiorEditManager.ResetZoneMesh();
    }

    public void DestroyRoom()
    {
        _cameraCtrl!.ClearRoomValue();
        Charas.DestroyRoom();
    }

    /// <summary>Behind the cover: nothing is to walk or be drawn while the next scene loads.</summary>
    public void End()
    {
        _mainPanel?.End();
        CharaDestroy();
    }

    /// <summary>
    /// The choice between the home's residents and the custom room's list is made at the call, not
    /// at the routine's first step.
    /// </summary>
    public IEnumerator CreateCharas() => _interiorManager.IsMainRoom ? Charas.CreateCharas() : CreateCharasCustomRoom(_interiorManager.CustomRoomCharaList);

    public IEnumerator CreateCharasCustomRoom(int[]? list)
    {
        // In the main room this ends at once, whatever list is given.
        if (!_interiorManager.IsMainRoom)
            yield return Charas.CreateCharaCustomRoom(list);
    }

    /// <summary>Behind the curtain the residents leave and those of the home's list come.</summary>
    public IEnumerator HeadquartersMemberChangeRoutine()
    {
        Charas.SetActiveCharas(false);
        EnableMainPanelTouchBlock(true);
        yield return HeadquartersFadeOutRoutine(MemberFadeSeconds);
        HeadquartersDestroyMemberChangeRoutine();
        yield return CreateCharas();
        // The curtain stays closed until the new residents are ready; they start acting and get
        // their icons before it opens.
        yield return Wait.For(IsReadyCharas);
        Charas.StartActionCharas();
        ShowCharaIcons();
        yield return HeadquartersFadeInRoutine(MemberFadeSeconds);
        EnableMainPanelTouchBlock(false);
    }

    public void HeadquartersDestroyMemberChangeRoutine()
    {
        // Repeated from the routine above because this method is public and can be called without
        // it.
        Charas.SetActiveCharas(false);
        Charas.DestroyCharas();
        _cameraCtrl!.InitPosition();
    }

    public void CreateMainPanel()
    {
        _mainPanel = Create<HeadquartersMainPanel>("Panel_Room_UI", _nullPanel2D);
        _mainPanel.Init();
        // The edit manager is handed the panel, so it comes after the panel has been created and
        // initialised.
        _interiorEditManager.Initialize(_mainPanel);
    }

    public void CreateShopPanel()
    {
        _panelInteriorWindow = PanelInteriorWindow.Create(_nullShop2D);
        _panelInteriorWindow?.Initialize(_root3D);
    }

    public IEnumerator GimmickSendSignalLoadEnd()
    {
        // The gimmicks are enabled at the call, while the signal goes out when the returned
        // routine is first stepped, so they are on before it is sent.
        _interiorGimmickManager.EnableGimmickMode();
        return Broadcast("SYSTEM_LOADEND_GIMMICK");
    }

    public IEnumerator GimmickSendSignalMainRoomStart() => Broadcast("SYSTEM_MAINROOMSTART_GIMMICK");

    /// <summary>An empty name brings back the room's own.</summary>
    public void SetRoomName(string name)
    {
        _interiorManager.SetRoomName(name.ToZenkaku()!);
        // The name is read back from the manager instead of being passed on, so that the panel
        // also shows the room's own name after an empty one.
        MainPanel.SetRoomName(_interiorManager.GetRoomName());
    }

    /// <summary>Wishes for presents or hearts, as the scene's mode has it.</summary>
    public void ShowCharaIcons()
    {
        if (SeqHeadquarters.Instance!.PresentMode && _interiorManager.IsMainRoom)
            Charas.SetIconCharasPresentMode();
        else
            Charas.SetIconCharasNormalMode();
    }

    public HeadquartersCameraCtrl? GetCameraCtrl() => _cameraCtrl;
    public Camera? GetCamera3D() => _cameraCtrl?.GetCamera();
    public Camera GetCamera2D() => _camera2D;
    /// <summary>
    /// Both patterns fail on null, so without a camera control this is false.
    /// </summary>
    public bool IsCameraDrag() => _cameraCtrl is { TwoFingerOp: true } or { IsFingerDrag: true };
    public void EnableCameraDragMove(bool flag) => _cameraCtrl?.EnableDrag(flag);
    public void ChangeCharaCamera() => _cameraCtrl?.ChangeCharaCamera();
    public void SetEnableLeftWall(bool flag) => _interiorManager.EnableLeftWall(flag);
    public void SetEnableRightWall(bool flag) => _interiorManager.EnableRightWall(flag);

    /// <summary>Where a point of the room is seen, in units from the screen's middle; z grows with its distance.</summary>
    public Vector3 GetScreenPosition(Vector3 world) =>
        GetCamera3D() is { } camera ? (camera.WorldToScreen(world) - new Vector3(Screen.Size / 2, 0)) * Input.UnitsPerPixel : default;

    /// <summary>The finger that came down last met the display or a window, not the room.</summary>
    public bool IsTouchOnInterface => UiCamera.LastHit is { } hit && _camera2D.Sees(hit.Object.Layer);

    public bool IsReadyCharas() => Charas.IsReady();
    public bool HasAction() => DataManager.headquarters.ExistAction();
    /// <summary>
    /// The members that go through MainPanel need CreateMainPanel to have run; those with a null
    /// check may be called earlier or after the end.
    /// </summary>
    public void EnableMainPanel(bool flag) => MainPanel.Object.Active = flag;
    public void EnableMainPanelTouchBlock(bool flag) => MainPanel.EnableTouchBlock(flag);
    public void EnableMainPanelAllButton(bool flag) => MainPanel.EnableAllButton(flag);
    public void SetEnableMainPanelFullEffect(bool flag) => MainPanel.SetEnableFullEffect(flag);
    public void CloseMainPanelCameraButton() => MainPanel.CloseCameraButton();
    public void CloseMainPanelMenuButton() => MainPanel.CloseMenuButton();
    public void SetHeadquartersRank() => _mainPanel?.SetHeadquartersRank();
    public void SetButtonEnable_InteriorSet(bool enable) => _mainPanel?.SetButtonEnable_InteriorSet(enable);
    public void SetEnablePointerClickCharas(bool flag) => _charaManager?.SetEnablePointerClickCharas(flag);
    public void SetLastTouchFloor((int X, int Y) cell) => _charaManager?.SetLastTouchFloor(cell);

    /// <summary>
    /// IsTouchOnInterface asks this camera which layers it sees, so this mask also decides what
    /// counts as a touch on the interface.
    /// </summary>
    protected override void OnSingletonAwake() => _camera2D.Layers = 1 << Layers.Default;

    protected override void OnFrame()
    {
        _charaManager?.CheckItemActionIndexReserve();
        CheckEffectMoveRoutines();
    }

    void CharaDestroy()
    {
        _charaManager?.End();
        _charaManager?.Object.DestroyNow();
        (_charaManager, _cameraCtrl) = (null, null);
    }

    /// <summary>The scripts hear a signal in their next step.</summary>
    IEnumerator Broadcast(string signal)
    {
        _interiorGimmickManager.RequestSendSignalBroadcast(null, signal, "", 0);
        yield return null;
    }
}
