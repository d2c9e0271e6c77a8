/*
 * Checks whether a quest gets an offer, asks the player if so, and otherwise goes on directly. The
 * flag covers the wait for the check and the dialog field the wait for the player, so a second
 * Offer meanwhile is dropped.
 */
namespace Veylorn;

/// <summary>Offers the AP boost for a quest where it applies, one offer at a time.</summary>
sealed class ApBoostOffer
{
    ApBoostDialog? _apBoostDialog;
    bool _apBoostDialogCheck;

    public bool IsOpen => _apBoostDialog || _apBoostDialogCheck;

    public void Offer(QuestDigest quest, SceneObject parent, Action goOn)
    {
        if (IsOpen)
            return;
        _apBoostDialogCheck = true;
        ApBoostDialog.IsCreateDialog(quest, isOffered =>
        {
            _apBoostDialogCheck = false;
            // The parent may be gone when the check answers; then neither dialog nor goOn follows.
            if (!parent)
                return;
            if (isOffered)
                Ask(quest, parent, goOn);
            else
                goOn();
        });
    }

    void Ask(QuestDigest quest, SceneObject parent, Action goOn)
    {
        var dialog = _apBoostDialog = ApBoostDialog.CreateDialog(parent)!;
        dialog.SetData(quest);
        dialog.SetCallback(yes =>
        {
            _apBoostDialog = null;
            dialog.Dismiss(true);
            if (yes && parent)
                goOn();
        });
    }
}
