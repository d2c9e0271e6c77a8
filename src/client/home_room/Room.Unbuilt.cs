/*
 * Gives the room's scene, camera, shadow, panel and daily coin types the members that other room
 * code calls. Queries answer with fixed values: null, false, None or a default. Of the actions,
 * some log and others do nothing at all; CreateErrorDialog is the one that calls its caller back.
 * Code that uses these types must therefore cope with null cameras, panels and instances.
 */
using System.Numerics;

namespace Veylorn;

public sealed partial class HeadquartersManager
{
    public bool IsVipTerm => false;
    public SceneObject? NullMainPanel => null;
    /// <summary>
    /// None is -1, so the answer matches no real mode.
    /// </summary>
    public ModeHeadquarters GetNowModeHeadquarters() => ModeHeadquarters.None;
    public bool IsCameraOperationMode() => false;
    public bool IsCameraDrag() => false;
    /// <summary>
    /// Null here, as are the two cameras of HeadquartersCameraCtrl, so callers have to check before
    /// they use one.
    /// </summary>
    public Camera? GetCamera3D() => null;
    public HeadquartersCameraCtrl? GetCameraCtrl() => null;
    /// <summary>
    /// Gives the zero vector for any point.
    /// </summary>
    public Vector3 GetScreenPosition(Vector3 point) => default;
    public void SetLastTouchFloor((int X, int Y) cell) => Log.Unbuilt();
    public void SetButtonEnable_InteriorSet(bool enable) => Log.Unbuilt();
    /// <summary>
    /// Shows nothing and calls closed before it returns, so a caller that waits for the dialog to
    /// close goes straight on. State that closed relies on must be set before this call.
    /// </summary>
    public void CreateErrorDialog(DP_RESULT result, string text, Action closed) => closed();
}

[Unbuilt("the scene")]
public sealed partial class SeqHeadquarters : Component
{
    public static SeqHeadquarters? Instance { get; private set; }
    public SceneObject? NullCommonDialog => null;
    /// <summary>
    /// Both state queries say false, so work that waits for either state does not begin.
    /// </summary>
    public bool IsFreeState() => false;
    public bool IsTalk2State() => false;
    public void ErrorForceEnd() => Log.Unbuilt();
}

[Unbuilt("the camera")]
public sealed partial class HeadquartersCameraCtrl : Component
{
    public Camera? GetInCamera() => null;
    public Camera? GetOutCamera() => null;
}

[Unbuilt("the room model's part")]
public sealed partial class HeadquartersBaseObject : Component
{
    /// <summary>
    /// Made once with the object and not null, unlike most of what the other types here return.
    /// </summary>
    public InteriorAssetBundleInfo BundleInfo { get; } = new();
}

[Unbuilt("the shadows")]
public sealed partial class ShadowManager : Component
{
    public static ShadowManager? Instance { get; private set; }
    /// <summary>
    /// Neither method logs, so calls to them leave no trace.
    /// </summary>
    public void ClearReceiverMaterial() { }
    public void AddReceiver(SceneObject root) { }
}

[Unbuilt("the panel")]
public sealed partial class HeadquartersMainPanel : Component
{
    /// <summary>
    /// Keeps the value it is given, but nothing in this class reads it.
    /// </summary>
    public bool EnableBackKey { get; set; }
    public void EnableSelectInterior(bool menuParent, bool isGroup1, bool isGroup1b, bool isGroup2) { }
    public void StartUpAnimInteriorMenu() { }
    public void StartDownAnimInteriorMenu() { }
    public void ChangeInteriorModeTitleInterior() { }
    public void ChangeInteriorModeTitleInstallation() { }
    public void SetSelectInteriorText(string text) { }
    public void SetButtonEnable_InteriorTurn(bool enable) { }
    public void EnableInteriorMoveButton(bool enable) { }
    public void EnableInteriorChangeCharaButtonObject(bool show) { }
    public void EnableInteriorChangeFormButtonObject(bool show, bool isOn) { }
    public void EnableInteriorInvisibleButtonObject(bool show, bool isOn) { }
    public void EnableInteriorSinglePortraitButtonObject(bool show, bool isOn) { }
    public void RepositionButton() { }
}

public sealed partial class DailyItemObject
{
    /// <summary>
    /// Stored as a byte, counting from AllHide at 0.
    /// </summary>
    public enum DailyItemType : byte { AllHide, Unachieved, Receive, ReceiveGet, Received }

    /// <summary>
    /// Changes only when a caller sets it; the entitlement checks below don't look at it.
    /// </summary>
    public bool IsReceivedDailyItem { get; set; }
    public static bool CheckDailyItemEntitlement_Quest(HeadquartersHome home) => false;
    /// <summary>
    /// Differs from the static CheckDailyItemEntitlement_Already by its small first letter and its
    /// parameter; take care which one a call means.
    /// </summary>
    public bool checkDailyItemEntitlement_Already(HeadquartersHome home) => false;
    public void init() { }
    public void RequestDispEnable(DailyItemType type, bool mira = false, int cid = 0) { }
    public void SetDailyQuestNum(int num) { }
    public void SetDailyItemNum(int num, bool isVip) { }
    public void SetFinalItemNum(int num, bool isVip) { }
}

public sealed partial class daHeadquarters
{
    [Unbuilt("the saving")]
    public bool UpdateInteriorRequest { get; set; }
}
