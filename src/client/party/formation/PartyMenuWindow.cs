/*
 * Holds what the windows of the party menu share: the model, the party list and a lock against a
 * second answer. Open stores these, brings the window in and lets the subclass fill it through
 * SetData. Each answer has to pass Decide first; the lock is released by the next Open or by
 * ResetDecide.
 */
namespace Veylorn;

/// <summary>A window of the party menu. It answers once for each opening.</summary>
public abstract class PartyMenuWindow : DialogBase
{
    protected PartyManager _partyManager;
    protected PanelPartyList _partyList;

    bool _decide;

    public void Open(PartyManager model, PanelPartyList partyList, int partyIndex)
    {
        (_partyManager, _partyList, _decide) = (model, partyList, false);
        // The fields are set before this point because SetData reads _partyManager.
        BringIn();
        SetData(partyIndex);
    }

    public void ResetDecide() => _decide = false;

    protected static string RedLine(string line) => $"{WkitFontColorTag.red}{line}{WkitFontColorTag.end}\n";

    protected abstract void SetData(int partyIndex);

    protected string NameOf(int partyIndex) => PartyManager.GetPartyName(_partyManager.GetPartyType(), partyIndex);

    /// <summary>Shows for what a party is the chosen one.</summary>
    protected void ShowMark(Sprite mark, int partyIndex)
    {
        mark.Enabled = _partyManager.IsMainParty(partyIndex) || _partyManager.IsUzuParty(partyIndex);
        // A party that is chosen for both uses gets the main mark. The name is set even when the
        // mark is hidden.
        mark.SpriteName = _partyManager.GetPartyType() == PartyManager.PartyType.Tower ? PanelPartyList._spriteTowerParty
            : _partyManager.IsMainParty(partyIndex) ? PanelPartyList._spriteMainParty
            : PanelPartyList._spriteUzuParty;
    }

    /// <returns>False when it has answered already.</returns>
    protected bool Decide(string sound)
    {
        if (_decide)
            return false;
        Sfx.Play(sound);
        // An assignment, not a comparison: it sets the lock and returns true.
        return _decide = true;
    }

    protected override void Cancel()
    {
        if (Decide("SE_CANCEL"))
            _partyList.ClosePartyMenu();
    }

    /// <summary>
    /// The back key is left alone once an answer is given or while a scene change is under way.
    /// </summary>
    protected override bool TakesBackKey => _isOpen && !_decide && SequenceManager.IsTransitionStateNone();
}
