/*
 * Shows one character of the book's list and reports a tap on it to PanelExpansionTop.
 */
namespace Veylorn;

/// <summary>A character in the book's list, marked when something can be released now.</summary>
public sealed class ExpansionCharaItem : Component
{
    [Ui] CachedPicture _charaIcon;
    [Ui] Label _charaNameLabel;
    [Ui] PanelNumCrc _numCrc;

    int _charaId;

    public void SetInfo(int charaId)
    {
        (_charaId, _charaNameLabel.Text) = (charaId, DataManager.chara.get(charaId)!.name);
        _charaIcon.ShowIcon(this.Cache(), charaId);
        // Builds the character's whole list of records on every SetInfo, since a cell may be
        // filled again for another character or after a release; a character without a card gives
        // an empty list and no mark.
        _numCrc.Object.Active = DispExpansionAbility.CreateCharaAllAbilityList(charaId).Exists(entry => entry.IsReleasable);
        _numCrc.Initialize("！");
    }

    void OnTapItem() => Object.GetAbove<PanelExpansionTop>()!.CallSelectCharaItem(_charaId);
}
