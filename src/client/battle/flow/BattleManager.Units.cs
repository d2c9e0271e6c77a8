/*
 * Keeps the lists of units in the battle and moves units between them as they join, fall or are
 * replaced. addCharaBehavior enters a unit in the common list and in its side's list;
 * deleteCharaBehavior takes it off, and sends a party member who is not forced out through
 * Withdraw, which may call in a reserve. The fallen are held in separate lists per side. Treasure
 * is counted here as it is dropped.
 */
using System.Numerics;

namespace Veylorn;

// Who is in the battle, and what the fallen leave behind.
public sealed partial class BattleManager
{
    public readonly List<CharaBehavior> _aChara = new(24);
    /// <summary>
    /// A fallen party member stays in its side's list and is also noted as dead, whereas a fallen
    /// enemy leaves both lists and is held only among the dead. Code that walks the party's list
    /// must therefore check who is alive and active.
    /// </summary>
    readonly List<CharaBehavior> _aChara_Player = new(8), _aChara_Enemy = new(24), _aChara_PlayerWaveDead = new(8), _aChara_EnemyWaveDead = new(24);
    readonly int[] _targetItemNum = new int[(int)TargetInfo.TargetType.MAX];
    int _treasureNum;

    /// <summary>The front edge of the foremost big boss, and how far that is from the boss's middle; -1 without one.</summary>
    public float _bossLine = -1, _bossLineDistance = -1;

    public float GetBossLine() => _bossLine;
    public float GetBossLineDist() => _bossLineDistance;
    public int GetTreasureNum() => _treasureNum;

    /// <summary>The list itself, with those who wait and the party's dead.</summary>
    public List<CharaBehavior> GetAllCharaList(eCharaType side = eCharaType.ALL) =>
        side == eCharaType.PLAYER ? _aChara_Player : side == eCharaType.ENEMY ? _aChara_Enemy : _aChara;

    public List<CharaBehavior> GetWaveDeadPlayer() => _aChara_PlayerWaveDead;
    public List<CharaBehavior> GetWaveDeadEnemy() => _aChara_EnemyWaveDead;
    public void deleteWaveDeadPlayer(CharaBehavior unit) => _aChara_PlayerWaveDead.Remove(unit);
    public void deleteWaveDeadEnemy(CharaBehavior unit) => _aChara_EnemyWaveDead.Remove(unit);
    public void deleteAllWaveDeadPlayer() => _aChara_PlayerWaveDead.Clear();

    /// <summary>
    /// Fallen enemies were only deactivated, so their objects must be destroyed before the list
    /// lets go of them. The party's counterpart just clears, since its members are still listed
    /// elsewhere.
    /// </summary>
    public void deleteAllWaveDeadEnemy()
    {
        foreach (var enemy in _aChara_EnemyWaveDead)
            enemy.Object.Destroy();
        _aChara_EnemyWaveDead.Clear();
    }

    public CharaBehavior? FindCharaByName(string name) => _aChara.Find(unit => unit.Name == name);
    public CharaBehavior? FindChara(int cid) => _aChara.Find(unit => unit._param.cid == cid);
    public CharaBehavior? FindHelper() => _aChara_Player.Find(static unit => unit._param.isHelper);
    /// <summary>
    /// ALL gives null, as each side may have its own hero.
    /// </summary>
    public CharaBehavior? GetHeroicChara(eCharaType side) => side == eCharaType.ALL ? null : GetAllCharaList(side).Find(static unit => unit._param.isHero);
    /// <summary>
    /// Finds no fallen enemy, because those have left this list.
    /// </summary>
    public CharaBehavior? FindEnemy(int index) => _aChara_Enemy.Find(unit => unit._index == index);

    /// <param name="isActive">False keeps it in reserve.</param>
    public void addCharaBehavior(CharaBehavior unit, bool isActive)
    {
        AddOnce(_aChara, unit);
        AddOnce(GetAllCharaList(unit._type), unit);
        unit.OnAdd();
        unit.SetActive(isActive);
        // Enemies, sub-characters and heroes stop here; only the other party members are recorded
        // below.
        if (unit is not { _type: eCharaType.PLAYER, _isSubCharacter: false, _param: { isHero: false } param })
            return;
        // Here isSub means waiting in reserve; units with _isSubCharacter have already been turned
        // away.
        AddBelovedChara(param.cid, param.isPlayerChara, isSub: !isActive);
        AddSkillUseChara(param.cid);
    }

    /// <summary>Takes a unit off the field. Unless it is forced out, it is kept for whatever may raise it again.</summary>
    /// <returns>Who comes in from the reserve in its place.</returns>
    public CharaBehavior? deleteCharaBehavior(CharaBehavior unit, bool force)
    {
        if (!force && unit._type == eCharaType.PLAYER)
            return Withdraw(unit);
        unit.OnDelete();
        _aChara.Remove(unit);
        GetAllCharaList(unit._type).Remove(unit);
        // What is forced out or was a summoned enemy is destroyed at once and never listed among
        // the dead, so nothing can raise it.
        if (force || unit.isSummon)
        {
            unit.Object.Destroy();
            return null;
        }
        AddOnce(_aChara_EnemyWaveDead, unit);
        unit.SetActive(false);
        return null;
    }

    public void ProduceTreasureBox(Vector3 position, TreasureType type, int enemyIndex, bool isRaid, bool forceQuestion)
    {
        if (GroundManager.IsLargeField)
            Gui.ProduceTreasureBox_BF(position, type, isRaid, forceQuestion);
        else
            Gui.ProduceTreasureBox(_treasureNum, position, type, isRaid, forceQuestion);
        // Raised after the call, so the first box gets number 0.
        _treasureNum++;
        Entry.treasureOwnerIndex.Add(enemyIndex);
    }

    public void ProduceTargetTreasure(Vector3 position, TargetInfo.TargetType kind, int enemyIndex)
    {
        Gui.ProduceTargetItem(position, kind);
        // Two slots are used: 1 for Rare, 0 for any other kind.
        _targetItemNum[kind == TargetInfo.TargetType.Rare ? 1 : 0]++;
    }

    CharaBehavior? Withdraw(CharaBehavior unit)
    {
        // A hero is only hidden. It stays in the lists, is not noted as dead, and no reserve takes
        // its place.
        if (unit._param.isHero)
        {
            unit.SetActive(false);
            return null;
        }
        unit.OnDelete();
        unit.SetActive(false);
        var reserve = unit._isSubCharacter ? null : CallReserve(unit);
        // Comes after the change, so that the check meets the party with the reserve already in.
        _playerManager.PartyAbilityCheck();
        AddOnce(_aChara_PlayerWaveDead, unit);
        // A sub-character leaves the common list but stays in the party's.
        if (unit._isSubCharacter)
            _aChara.Remove(unit);
        return reserve;
    }

    CharaBehavior? CallReserve(CharaBehavior fallen)
    {
        // The first in list order who is alive, inactive and no hero. The fallen unit has just
        // been made inactive itself, so it must be excluded by name.
        if (_aChara_Player.Find(unit => unit != fallen && unit is { IsAlive: true, _isActive: false, _param.isHero: false }) is not { } reserve)
            return null;
        var post = GroundManager.GetPos(5, 1);
        Enter(reserve, post);
        if (reserve.buddyChara is { } buddy)
            Enter(buddy, buddy.GetBuddyWaitPosition(post));
        return reserve;

        // Puts the unit at GetPos(6, 0) and has it walk to its target; a buddy gets its own
        // waiting place beside the post.
        static void Enter(CharaBehavior unit, Vector3 target)
        {
            unit.SetActive(true);
            unit.SetState(eCharaState.Walk);
            unit.Object.Position = GroundManager.GetPos(6, 0);
            (unit._isMoveReq, unit._moveTarget) = (true, target);
        }
    }

    /// <summary>
    /// Keeps the order of adding, on which the searches for a first match depend. Contains walks
    /// the whole list, which is fine for lists this short.
    /// </summary>
    static void AddOnce<T>(List<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
    }
}
