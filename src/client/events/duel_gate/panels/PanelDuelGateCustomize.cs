/*
 * Shows the chosen party in a row of items and, on request, one member in an info window. OnStart
 * hands this panel's methods to the items and the window as callbacks, so their touches come back
 * here. The items play their out animation when the window opens and their in animation when it
 * reports that it closes. Items and window share one view mode, _listViewMode.
 */
using static Veylorn.daDuelGate;
using static Veylorn.DuelGateSequenceManager;

namespace Veylorn;

/// <summary>The members side by side, and a window with all about one of them.</summary>
public sealed class PanelDuelGateCustomize : DuelGatePartyPanel
{
    [Ui] DuelGatePartyCharaListItem[] _partyListItems;
    [Ui] DuelGateCharaInfo _charaInfo;

    ListViewMode _listViewMode;

    protected override string SwitchSound => "SE_ENSEI_SWITCH_01";

    public override DuelGatePanel GetDuelGatePanel() => DuelGatePanel.Customize;
    public override SceneObject[] Get2DCharaNode() => Array.ConvertAll(_partyListItems, item => item.CharaPos);

    protected override void OnStart()
    {
        // The base call makes the panel known to the gate, so it must stay in this override.
        base.OnStart();
        // Memories can't be edited yet, so nobody listens for that.
        _charaInfo.Initialize(CallStyleChange, null, CallCharaInfoClose);
        foreach (var item in _partyListItems)
            item.Initialize(CallCharaSelect, CallStyleChange, null, CallCharaInfo);
    }

    protected override void SetMembers(IReadOnlyList<DuelGateStyleInfo> members)
    {
        // Runs over the items, not the members: with two members, items 0 and 1 are shown, and
        // each later one is hidden and given the default value. The view mode is applied again so
        // that it outlasts a change of party.
        foreach (var (i, item) in _partyListItems.Index())
        {
            item.Object.Active = i < members.Count;
            item.SetParameters(members.ElementAtOrDefault(i));
            item.SetViewMode(_listViewMode);
        }
    }

    void OnTouchHelp() => Open(DispHelpWebView_Customize, "SE_TOUCH");

    void OnTouchSwitch()
    {
        PlaySE("SE_TOUCH");
        SwitchViewMode();
        Array.ForEach(_partyListItems, item => item.SetViewMode(_listViewMode));
        _charaInfo.UpdateView(_listViewMode);
    }

    /// <summary>
    /// Whatever isn't BasicParam leads back to BasicParam, so touches alternate between the two
    /// modes.
    /// </summary>
    void SwitchViewMode() => _listViewMode = _listViewMode == ListViewMode.BasicParam ? ListViewMode.KizunaMemory : ListViewMode.BasicParam;

    void CallCharaSelect(DuelGateStyleInfo styleInfo)
    {
        // Selecting a member changes a window that is already open but doesn't open one; that is
        // left to CallCharaInfo.
        if (_charaInfo.IsActive)
            _charaInfo.UpdateInfo(styleInfo);
    }

    void CallCharaInfo(DuelGateStyleInfo styleInfo)
    {
        // A request while the window is open is dropped, which keeps the items from playing their
        // out animation twice.
        if (_charaInfo.IsActive)
            return;
        _charaInfo.BringIn(styleInfo, _listViewMode);
        PlayListInfoAnimation(inAnim: false, skip: false);
    }

    void CallCharaInfoClose() => PlayListInfoAnimation(inAnim: true, skip: false);

    static void CallStyleChange(DuelGateStyleInfo styleInfo) => GoTo(DuelGatePanel.StyleChange, "SE_TOUCH");

    void PlayListInfoAnimation(bool inAnim, bool skip)
    {
        foreach (var item in _partyListItems)
            if (inAnim)
                item.PlayParamAnimationIn(skip);
            else
                item.PlayParamAnimationOut(skip);
    }
}
