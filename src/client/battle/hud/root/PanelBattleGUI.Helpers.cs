/*
 * Runs the special skill's button and the mascot's visits. SetVeylornSkillButton settles whether
 * the skill is available, IsVeylornSkillEnabled adds the conditions of the moment, and an upward
 * flick from the button asks the hub to fire it. The mascot has three states: SetToflaHelp starts
 * Wait, UpdateToflaHelp counts down to Helping and back again, and Max means off until
 * SetToflaHelp is called anew.
 */
using System.Numerics;

namespace Veylorn;

// What comes to the party's aid: its special skill, which an upward flick fires, and the mascot.
public sealed partial class PanelBattleGUI
{
    public enum ToflaHelpState { Wait, Helping, Max }

    const float FlickHeight = 30, ToflaNotice = 2;

    [Ui] Sprite _veylornSkillSprite;
    [Ui] SceneObject _veylornSkillEffect;
    [Ui] Label _veylornSkillLevelLabel;

    bool _isVeylornSkillAvailable, _enableFlick;
    Vector2 _flickStartPos;
    PanelToflaHelp? _toflaHelp;
    ToflaHelpState _toflaState = ToflaHelpState.Max;
    float _toflaCounter, _toflaMsgCounter;
    int _manaNum, _manaMaxNum = -1;
    daBattleRule? _battleRule;

    bool _bUsedVeylornSkill;

    /// <summary>Seconds between the mascot's visits, and the same for a raid fought at full power.</summary>
    public float _toflaWaitTime = 22, _superToflaWaitTime = 13;

    protected override void OnEnable() => Gestures.Listen(this, dragBegin: VeylornSkill_OnFingerDragBegin, dragEnd: VeylornSkill_OnFingerDragEnd);

    public void SetVeylornSkillButton(bool used)
    {
        // Without a player the power is 0, which hides the button unless the skill has been used.
        var power = DataManager.user.player?.veylorn_power ?? 0;
        var isBarred = DataManager.battle.lastMode switch
        {
            BattleMode.DuelGate => true,
            BattleMode.RaidBoss => DataManager.gameinfo.raid is { invalid_veypower: true },
            BattleMode.Quest => DataManager.quest.lastPlayedQuest is { invalid_veypower: true },
            _ => false,
        };
        (_bUsedVeylornSkill, _veylornSkillButton.Object.Active, _veylornSkillLevelLabel.Text) = (used, used || power >= 1, $"Lv.{power}");
        _veylornSkillSprite.SpriteName = used ? "btl_gui_VeySkill_off_02" : isBarred ? "btl_gui_VeySkill_off_01" : "btl_gui_VeySkill_01";
        _veylornSkillEffect.Active = _isVeylornSkillAvailable = !used && !isBarred && power >= 1;
        _veylornSkillButton.IsEnabled = IsVeylornSkillEnabled();
    }

    public void SetVeylornSkillButtonEnabled(bool enable)
    {
        // While the skill can't be used, the call changes nothing, whichever way it asks.
        if (!_bUsedVeylornSkill && IsVeylornSkillEnabled())
            _veylornSkillButton.IsEnabled = enable;
    }

    public bool IsVeylornSkillButtonEnabled() => _veylornSkillButton.IsEnabled;

    /// <summary>
    /// A missing EnemyManager doesn't bar the skill, since null matches neither pattern.
    /// </summary>
    public bool IsVeylornSkillEnabled() => _isVeylornSkillAvailable && Arena.IsFighting && !Hud.IsPaused
        && EnemyManager.Get() is not ({ isBattleDrama: true } or { IsWaveBonus: true }) && Arena.Units(eCharaType.PLAYER).Exists(static unit => unit.IsAlive);

    // The field ignores a finger that came down on a button, so its switch is left alone: a pause in between would keep it off.
    void VeylornSkill_OnFingerDragBegin(int finger, Vector2 at, Vector2 start) =>
        (_enableFlick, _flickStartPos) = (IsVeylornSkillEnabled() && Input.IsPressed(_veylornSkillButton.Object), start);

    void VeylornSkill_OnFingerDragEnd(int finger, Vector2 at)
    {
        // The conditions are asked again because the fight may have been paused or ended during
        // the drag. Pixels are turned into units first: at 0.5 units per pixel, the finger must
        // rise more than 60 pixels.
        if (_enableFlick && IsVeylornSkillEnabled() && (at.Y - _flickStartPos.Y) * Input.UnitsPerPixel > FlickHeight)
            Hub.OnClickVeylornSkill();
        _enableFlick = false;
    }

    /// <param name="most">Orbs that the mascot gives in a wave; -1 for any number.</param>
    public void setManaMax(int most) => _manaMaxNum = most;
    /// <summary>
    /// Clears the count that AwaitTofla holds against _manaMaxNum. It doesn't wake a mascot that
    /// has been stopped.
    /// </summary>
    public void passWave() => _manaNum = 0;

    /// <summary>
    /// Call it when the boss fight is already running, or the next update switches the help off
    /// again. With a wait of 22 seconds the notice is due after 20. Without showMessage the notice
    /// counter is 0, so no notice comes, and no rule is kept, so p_help can't end the visits.
    /// </summary>
    public void SetToflaHelp(bool showMessage)
    {
        if (!_toflaHelp)
        {
            var mascot = _toflaHelp = Templates.Create<PanelToflaHelp>("Battle/Panel_ToflaHelp", _BattlePanel)!;
            // The texture comes later or not at all; until it is there, the mascot speaks its
            // usual words.
            if (BattleManager.Get() is { ValidToflaExtend: true })
                AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/Trimmed_Whole", PanelToflaHelp._toflaV2TexName,
                    AssetBundleManager.ePriority.Normal, (_, asset) => mascot.ToflaV2Texture = asset.assetObject as Texture, ignoreErr: true);
        }
        (_toflaState, _toflaCounter) = (ToflaHelpState.Wait, getOverwriteToflaTime());
        (_toflaMsgCounter, _battleRule) = showMessage ? (_toflaCounter - ToflaNotice, DataManager.battle.rule) : (0, null);
    }

    float getOverwriteToflaTime()
    {
        var isFullPower = DataManager.battle.lastMode is BattleMode.NewRaidBoss or BattleMode.NewRaidAngerBoss
            ? DataManager.newRaid._client._selectedData.IsAttack(daNewRaid.AttackType.Full)
            : DataManager.raid.useSuperSoul || DataManager.raid.isFullPower();
        return isFullPower ? _superToflaWaitTime : _toflaWaitTime;
    }

    void UpdateToflaHelp()
    {
        if (_toflaState == ToflaHelpState.Max)
            return;
        var isBossFight = Arena.IsFighting && EnemyManager.Get() is { IsBossMode: true };
        if (_toflaState == ToflaHelpState.Wait)
            AwaitTofla(isBossFight);
        else if (!isBossFight)
        {
            // The boss fight ended during a visit: the mascot flies out, and no new wait begins.
            _toflaHelp!.SetToflaOut();
            _toflaState = ToflaHelpState.Max;
        }
        else if (_toflaHelp!.IsToflaHelpEnd())
            (_toflaState, _toflaCounter) = (ToflaHelpState.Wait, getOverwriteToflaTime());
    }

    void AwaitTofla(bool isBossFight)
    {
        // Any one of three reasons ends the help: no boss fight, the wave's orbs all given, or a
        // p_help rule with the boss dead. With a limit of 2, the wait after the second visit stops
        // at once; a limit of 0 allows no visit, and -1 skips the test.
        if (!isBossFight || _manaMaxNum >= 0 && _manaNum >= _manaMaxNum || _battleRule is { p_help: true } && EnemyManager.Get()!.isBossWave_BossDead)
        {
            StopToflaHelp();
            return;
        }
        if (_toflaMsgCounter > 0)
        {
            _toflaMsgCounter -= Time.Delta;
            if (_toflaMsgCounter <= 0)
                _toflaHelp!.SetToflaMsg("法珠來了唷！");
        }
        _toflaCounter -= Time.Delta;
        if (_toflaCounter > 0)
            return;
        // The visit counts from its start, whether or not its orb is ever taken.
        _manaNum++;
        _toflaHelp!.SetHelpTofla();
        _toflaState = ToflaHelpState.Helping;
    }

    void StopToflaHelp()
    {
        _toflaHelp?.HideTofla();
        _toflaState = ToflaHelpState.Max;
    }
}
