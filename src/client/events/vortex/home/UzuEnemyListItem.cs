/*
 * Fills one row of the vortex list with its name, region, banner and either a progress gauge or a
 * lock. Initialize decides by two facts, whether the vortex is released and whether the player has
 * a record for it. Taps send the vortex's data to the owner.
 */
namespace Veylorn;

/// <summary>One vortex of the list. Its owner hears "OnClickItem", or of a locked one "CallOpenReleaseCondition".</summary>
public sealed class UzuEnemyListItem : Component
{
    [Ui] Label _nameLabel, _homeLabel;
    [Ui] SceneObject _nullGauge, _nullNew, _nullAppeal, _nullLock;
    [Ui] Picture _banner;

    SceneObject _owner;
    UzuMasterData _uzuMaster;

    public void Initialize(SceneObject owner, UzuMasterData uzuMaster, CardResourceManager resourceManager)
    {
        (_owner, _uzuMaster) = (owner, uzuMaster);
        // Released without a record shows the new mark and a gauge created with a null user;
        // unreleased shows only the lock.
        var (isReleased, user) = (uzuMaster.IsReleasedByChara(), DataManager.Uzu.GetUzuUser(uzuMaster.uzu_id));
        _nameLabel.Text = DataManager.chara.get(uzuMaster.boss_id) is { } boss ? $"{uzuMaster.name}：{boss.name}" : uzuMaster.name;
        // Takes the region from the first schedule; without one the label stays unchanged.
        if (uzuMaster.GetMasterScheduleList(DataManager.getServerTime()) is [{ data: { } area }, ..])
            _homeLabel.Text = DataManager.home.GetName(area.home);
        (_nullNew.Active, _nullAppeal.Active, _nullLock.Active) = (isReleased && user is null, isReleased, !isReleased);
        if (isReleased)
            UzuGauge.Create(_nullGauge).Initialize(resourceManager, uzuMaster, user);
        _banner.LoadTextureFromBundle("Uzu", $"Banner_UZU_{uzuMaster.uzu_id:D2}", Object);
    }

    void OnTapButton() => _owner.Send("OnClickItem", _uzuMaster, required: true);
    void OnTapReleaseCondition() => _owner.Send("CallOpenReleaseCondition", _uzuMaster, required: true);
}
