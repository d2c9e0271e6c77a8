/*
 * Fills one row of the damage ranking: the member's place, name, levels, damage and marks, next to
 * the shared party element that draws the card. Initialize hands that element its resources and
 * must come before SetCharaInfo; the log dialog calls both each time the grid refreshes a row.
 */
namespace Veylorn;

/// <summary>One member's row in the log of a sortie.</summary>
public sealed class SortieBattleLogElement : Component
{
    [Ui] SortiePartyConfirmElement _charaElement;
    [Ui] Label _labelOrder, _labelName, _labelLevel, _labelFavor, _labelDamage;
    [Ui] SceneObject _nullChainOccur;
    [Ui] SortieCharaMarks _marks;

    public void Initialize(CardResourceManager cardResourceMgr, SortieIconController iconController)
    {
        _charaElement.Initialize(cardResourceMgr, iconController);
        // The row writes the card level into its own label.
        _charaElement.SetActiveLevel(false);
        _charaElement.SetPage(PanelSortiePartyConfirm.DisplayStatus.Max);
    }

    /// <param name="index">Its place, from 1.</param>
    public void SetCharaInfo(SortieCharaInfo info, int index, SortieInfo.SpSetting[]? spSettings)
    {
        (_labelOrder.Text, _labelName.Text, _labelLevel.Text, _labelFavor.Text) = ($"{index}", info.name, $"{info.cardLv}", $"{info.favorLv}");
        (_nullChainOccur.Active, _labelDamage.Text) = (info.isAttendChain, $"{info.damageValue:#,0}");
        _marks.Show(info);
        _charaElement.SetCharaInfo(info, spSettings, null);
    }
}
