/*
 * Creates icons for dropped boxes and target tokens where the enemy fell, and sends them to their
 * places at the top. ProduceTreasureBox takes the slot from its caller and keeps no count, while
 * ProduceTreasureBox_BF gives each kind a slot and counts its boxes. Both, like ProduceTargetItem,
 * end in Send, which sets the flight's goal and adds the raid bonus sign.
 */
using System.Numerics;

namespace Veylorn;

// What enemies drop gathers at the top of the screen.
public sealed partial class PanelBattleGUI
{
    /// <summary>On the large field, all boxes of a kind share a slot.</summary>
    /// <param name="Kind">None for boxes that don't tell their kind.</param>
    sealed record TreasureSlot(TreasureType? Kind, TreasureIcon _tresureIconCategory)
    {
        /// <summary>
        /// The first counts the boxes dropped, the second is the number on the label, which lags
        /// behind until the callback comes.
        /// </summary>
        public int _treasureCategoryNum, _treasureCategoryDispNum;
    }

    const float RaidBonusSeconds = 2, RaidBonusLift = 100;

    [Ui] SceneObject _nullTreasure;
    [Ui] Tween _treasureSlide;
    [Ui] TargetInfo _targetInfo;
    [Ui] SceneObject[] _treasurePos, _targetItemPos;
    [Ui] Label[] _treasureNumLabel;

    readonly List<TreasureSlot> _treasureSlots = [];
    TreasureIcon? _lastTreasureIcon;
    int[]? _targetItemCategoryNum;

    /// <summary>
    /// Asks only the newest box icon; with none created yet, the effect counts as ended.
    /// </summary>
    public bool IsEndTreasureEffect() => _lastTreasureIcon?.IsMove() != true;
    /// <summary>
    /// Null until the first target has dropped; after that, the counts are indexed by target type.
    /// </summary>
    public int[]? GetTargetDefeatNum() => _targetItemCategoryNum;

    /// <param name="slot">Boxes beyond the last slot pile up there.</param>
    public void ProduceTreasureBox(int slot, Vector3 position, TreasureType type, bool isRaid, bool forceQuestion)
    {
        var icon = CreateTreasureIcon();
        icon.SetIcon(type, 0, 0, isRaid || DataManager.battle.lastMode == BattleMode.Tower, false, null, true, Hud.ToGui(position), forceQuestion);
        Send(icon, _treasurePos[Math.Clamp(slot, 0, _treasurePos.Length - 1)], isRaid);
    }

    public void ProduceTreasureBox_BF(Vector3 position, TreasureType type, bool isRaid, bool forceQuestion)
    {
        // Boxes with a forced question mark share the slot of the null kind, whatever they hold,
        // so the slot doesn't give their type away.
        var (icon, kind) = (CreateTreasureIcon(), forceQuestion ? (TreasureType?)null : type);
        var index = _treasureSlots.FindIndex(slot => slot.Kind == kind);
        if (index < 0)
        {
            index = _treasureSlots.Count;
            // The first icon of a kind is kept in its slot, and it bounces for each box reported
            // later.
            _treasureSlots.Add(new(kind, icon));
        }
        var count = ++_treasureSlots[index]._treasureCategoryNum;
        icon.SetIcon(type, index, count, isRaid, count > 1, tresureAnimEndCallabck, false, Hud.ToGui(position), forceQuestion);
        Send(icon, _treasurePos[index], isRaid);
    }

    TreasureIcon CreateTreasureIcon() => _lastTreasureIcon = Templates.Create<TreasureIcon>("Battle/TreasureIcon", _nullTreasure)!;

    void Send(LootIcon icon, SceneObject slot, bool isRaid)
    {
        if (isRaid && Templates.Create("Battle/Panel_DefeatBonus", icon.Object) is { } bonus)
        {
            bonus.LocalY = RaidBonusLift;
            bonus.Destroy(RaidBonusSeconds);
            // The flight waits until the bonus sign is gone.
            icon.SetWaitTime(RaidBonusSeconds);
        }
        // Icons fly in the local space of _nullTreasure, their parent, so the slot's position has
        // to be converted into it.
        icon.MoveTo(_nullTreasure.ToLocal(slot.Position));
    }

    void tresureAnimEndCallabck(int index, int count, bool isRaid)
    {
        var slot = _treasureSlots[index];
        // Callbacks may come out of order: if count 3 comes before count 2, Math.Max keeps the
        // label at ×3.
        _treasureNumLabel[index].Text = $"×{slot._treasureCategoryDispNum = Math.Max(slot._treasureCategoryDispNum, count)}";
        slot._tresureIconCategory.Bounce();
    }

    public void ProduceTargetItem(Vector3 position, TargetInfo.TargetType type)
    {
        // The type's number is the index, so _targetItemPos needs an entry for each type that can
        // drop.
        var count = ++(_targetItemCategoryNum ??= new int[_targetItemPos.Length])[(int)type];
        var icon = Templates.Create<MopUpTargetIcon>("NetEvent/MopUp/MopUpTargetIcon", _nullTreasure)!;
        icon.SetIcon(Hud.ToGui(position), type, count, true, (kind, _) => _targetInfo.UpdateItemNum(kind), true);
        Send(icon, _targetItemPos[(int)type], isRaid: false);
    }

    /// <summary>A cut-in takes the screen, or gives it back.</summary>
    public void YieldToCutIn(bool yields)
    {
        PauseGame(yields);
        if (yields)
            startTresureInfoExit();
        else
            startTresureInfoCome();
    }

    // Only the large field's boxes make way.
    void startTresureInfoExit()
    {
        if (GroundManager.IsLargeField)
            _treasureSlide.PlayForward();
    }

    void startTresureInfoCome()
    {
        if (GroundManager.IsLargeField)
            _treasureSlide.PlayReverse();
    }
}
