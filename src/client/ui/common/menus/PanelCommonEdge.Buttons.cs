/*
 * Answers the edge panel's buttons, in most cases by playing a sound and sending the owner a named
 * message through Tell. The storage button instead opens a dialog first and reports its result
 * when that ends. Without an owner the sound still plays and the message is dropped.
 */
namespace Veylorn;

// What the template's buttons call.
public sealed partial class PanelCommonEdge
{
    /// <summary>
    /// A tap on the back button runs this too, so calling it from code sounds and reports the same.
    /// </summary>
    public void Back() => Tell("SE_CANCEL", "OnTouchBack");

    void OnTouchClose() => Tell("SE_FIX", "OnTouchClose");
    void OnTouchBack() => Back();
    void OnTouchOK() => Tell("SE_TOUCH", "OnTouchOK");
    void OnTouchReinforce() => Tell("SE_TOUCH", "OnTouchReinforce");
    void OnTouchParty() => Tell("SE_TOUCH", "OnTouchParty");
    void OnTouchSort() => Tell("SE_TOUCH", "OnTouchSort");
    void OnTouchAuto() => Tell("SE_TOUCH", "OnTouchAuto");
    void OnTouchRefine() => Tell("SE_TOUCH", "OnTouchRefine");
    void OnTouchSwitchState() => Tell("SE_TOUCH", "OnTouchSwitchState");
    void OnTouchSwitchStateSort() => Tell("SE_TOUCH", "OnTouchSwitchStateSort");
    void OnTouchFriendInfoSwitch() => Tell("SE_TOUCH", "CallSwitchHonorInfo");
    void OnTouchLock() => Tell("SE_TOUCH", "OnTouchLock");
    void OnTouchClearAll() => Tell("SE_TOUCH", "OnTouchClearAll");
    void OnTouchUnionPassive() => Tell("SE_TOUCH", "CallOpenUnionPassive");
    void OnTouchAutoSelect() => Tell("SE_TOUCH", "CallOpenAutoSelect");
    void OnTouchOwnHelper() => Tell("SE_FIX", "CallOwnHelper");
    void OnTouchReturnParty() => Tell("SE_FIX", "CallReturnParty");

    void Tell(string sound, string message)
    {
        Sfx.Play(sound);
        _owner?.Send(message);
    }

    void OnTouchStorageExpansion()
    {
        Sfx.Play("SE_TOUCH");
        // A dialog that still exists is shown again, not built twice.
        if (!_panelStorageExpansion)
            _panelStorageExpansion = Resources.Instantiate<PanelStorageExpansionSelect>(PanelStorageExpansionSelect.TemplatePath, _nullPanelCommonMenu);
        _panelStorageExpansion?.ShowStorageExpansionDialog(expanded =>
        {
            // The panel may have been destroyed while the dialog was open.
            if (this.IsDestroyedWithAssert())
                return;
            // Forgotten before the owner is told, so the next tap builds a new dialog.
            _panelStorageExpansion = null;
            _owner?.Send("CloseStorageExpansion", expanded);
        });
    }

    /// <summary>The main menu opened or closed.</summary>
    void SetCommonMenuActive(bool flag) => _owner?.Send("SetCommonMenuActive", flag);
}
