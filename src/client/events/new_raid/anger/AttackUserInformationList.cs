/*
 * Sorts the raid's attackers by damage and builds one row for each, or shows a placeholder if
 * there are none.
 */
namespace Veylorn;

/// <summary>Everybody who has attacked a raging boss, the strongest first.</summary>
public sealed class AttackUserInformationList : Component
{
    [Ui] Grid _listTable;
    [Ui] SceneObject _nullNobody;

    /// <summary>
    /// Kept between calls, so that a new report refills the same list of rows.
    /// </summary>
    readonly List<AttackUserInformation> _userInfoItemList = [];

    public void SetInformation(NewRaidQuestInfo raidInfo)
    {
        var attackers = PanelCoopRaidMessageItemList.Sorted(raidInfo.attacker, PanelCoopRaidMessageItemList.SortType.Damage);
        _nullNobody.Active = attackers.Length == 0;
        _userInfoItemList.Refill(attackers, PanelNewRaid.Folder + "AttackUserInformation", _listTable.Object, (row, player) => row.SetInfo(player.name, player.damage, player.combo_cnt));
        _listTable.Reposition();
    }
}
