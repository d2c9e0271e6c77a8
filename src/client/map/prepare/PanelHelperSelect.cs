/*
 * Keeps the state of the helper selection in a public field that other code sets directly, as
 * PanelV3HelperSelect does with Decide. Here resetButtons sets Exit; the remaining methods only
 * log.
 */
namespace Veylorn;

/// <summary>Where the player chooses a helper for a quest.</summary>
[Unbuilt("the panel itself")]
public sealed partial class PanelHelperSelect : Component
{
    public enum eHelperSelectState
    {
        Disable, QueryList, QueryUzuList, QueryTowerList, CheckError, UpdateFriendList, UpdateHelperList, SelectHelper, ShowSPGuestInfo,
        CheckParty, CheckChara, Decide, Exit, FadeWait,
    }

    public static bool _isHelperSelected, _isConquest;

    public eHelperSelectState _state;

    public void resetButtons() => _state = eHelperSelectState.Exit;
    public void setCostWarning(bool show) => Log.Unbuilt();
    public void DismissPartyCheck() => Log.Unbuilt();
    public void SelectItemTarget(StrengthItem item) => Log.Unbuilt();
}
