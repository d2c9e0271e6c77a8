/*
 * Asks for a last confirmation of a rune setting. BringIn fills both sides and keeps the ids, and
 * Ok compares them: a real change is accepted at once, anything else goes through a warning first.
 * Decide locks the dialog with the first button pressed, and ResetResult opens it again for
 * another try.
 */
namespace Veylorn;

/// <summary>Shows a weapon's runes before and after, and warns when there are none or nothing changes.</summary>
public sealed class PanelRuneSetCheckDialog : DialogBase
{
    [Ui] ScrollView _scrollView;
    [Ui] WeaponRunesSimpleInfo _beforeInfo, _afterInfo;
    [Ui] Button _okButton, _cancelButton;

    Action<bool>? _accepted;
    int[] _preRuneIds = [], _nowRuneIds = [];
    PanelCommonDialog? _warningDialog;
    bool _isDecided;

    public static PanelRuneSetCheckDialog? Create(SceneObject parent) => Create<PanelRuneSetCheckDialog>("2D/Prefab/Compose/Panel_RuneSetCheckDialog", parent);

    /// <param name="accepted">Gets whether there is anything to set. The dialog stays until its owner goes.</param>
    public void BringIn(CardResourceManager cache, int preSlotNum, int[] preRuneIds, DispRune[] slots, Action<bool> accepted)
    {
        BringIn();
        // Empty slots are dropped from the runes but still count as slots: 7, empty, 9 gives the
        // ids 7 and 9 with a slot count of 3.
        var set = Array.FindAll(slots, rune => rune.RuneId != daRune.InvalidRuneId);
        (_preRuneIds, _nowRuneIds, _accepted) = (preRuneIds, [.. set.Select(rune => rune.RuneId)], accepted);
        _beforeInfo.SetRunes(cache, preSlotNum, [.. preRuneIds.Select(id => new DispRune(id, false))]);
        _afterInfo.SetRunes(cache, slots.Length, set);
        _scrollView.ResetPosition();
    }

    /// <summary>
    /// PanelSetRunes calls this after a failed request, so that the player can decide again.
    /// </summary>
    public void ResetResult() => SetDecided(false);

    protected override void Ok()
    {
        if (!Decide("SE_FIX"))
            return;
        // Comes before the comparison, so a weapon that had no runes and gets none shows this
        // warning and not the one about no change.
        if (_nowRuneIds.Length == 0)
            Warn("刻印未進行設置。\n真的可以嗎？");
        else if (_nowRuneIds.SequenceEqual(_preRuneIds))
            Warn("當前設置中刻印未進行變更。\n確定要結束嗎？");
        else
            _accepted?.Invoke(true);
    }

    protected override void Cancel()
    {
        if (Decide("SE_CANCEL"))
            Dismiss(destroy: true);
    }

    /// <summary>
    /// The back key is refused while a decision is pending or the warning is open.
    /// </summary>
    protected override bool TakesBackKey => !_isDecided && !_warningDialog;

    bool Decide(string sound)
    {
        // Refuses a second press, and a press while the dialog is still moving.
        if (_isDecided || IsPlayingTween)
            return false;
        Sfx.Play(sound);
        SetDecided(true);
        return true;
    }

    void SetDecided(bool isDecided) => (_isDecided, _okButton.IsEnabled, _cancelButton.IsEnabled) = (isDecided, !isDecided, !isDecided);

    /// <summary>
    /// Yes accepts with false, meaning there is nothing to set. No closes this dialog as well, and
    /// the player is back at the board.
    /// </summary>
    void Warn(string text) => _warningDialog = PanelCommonDialog.Caution(Object, text, yes =>
    {
        if (yes)
            _accepted?.Invoke(false);
        else
            Dismiss(destroy: true);
    }, "是", "否", okSound: "SE_TOUCH");
}
