/*
 * Plays the scenes that come between a wave's break and its first enemy, and hands out what the
 * player's answer earns. UpdateWaves runs one step a frame: CheckDrama picks a scene not yet
 * played, InitDrama builds its player, StartDrama waits until that is ready, and PlayDrama waits
 * for the end and returns the mode to DramaCheck. CheckDrama is thus both the way in and the way
 * out: it clears the last player away, and with no scene left it gives back speed and input and
 * starts Generate.
 */
using System.Numerics;

namespace Veylorn;

// A short scene before a wave, whose last question makes the party stronger.
public sealed partial class EnemyManager
{
    /// <summary>
    /// JobTarget and CharacterTarget are compared with a target's kind; a target of another kind
    /// leaves the whole list of units in.
    /// </summary>
    const int DramaDepth = 900, DramaHeight = 640, JobTarget = 2, CharacterTarget = 3;
    const float PlainChainSeconds = 3;

    readonly List<BattleDramaInfo> _PlayedDrama = [];
    BattleDramaInfo? _NowPlayDramaInfo;
    EventPlayer? _EventPlayer;
    /// <summary>
    /// Goes up with each scene that InitDrama asks for, even one that turns out to be lacking: in
    /// chapter 3 the names run 3B0, 3B1, 3B2.
    /// </summary>
    int _nBattleDramaCount;

    public void BattleDramaPowerup(BattleDramaTarget target, BattleDramaUpPara power, bool showsChain)
    {
        var units = _battleManager.GetMemberList(eCharaType.PLAYER);
        units.RemoveAll(unit => target.kind == JobTarget && (int)unit._param.jobType != target.val || target.kind == CharacterTarget && unit._param.cid != target.val);
        // A job target yields one set of orbs even if no unit has that job; otherwise each unit
        // left yields a set, so three units and a mana of 2 make six orbs.
        var jobs = target.kind == JobTarget ? [(JOB_TYPE)target.val] : units.ConvertAll(static unit => unit._param.jobType);
        GiveOrbs([.. jobs.SelectMany(job => Enumerable.Repeat(job, Math.Max(0, power.mana)))]);

        var isTimed = power is not { speed: 0, def: 0, atk: 0, skill: 0 };
        var boost = new TimePowerUpData { _attackNormal = power.atk, _attackSkill = power.skill, _move = power.speed, _defense = power.def };
        foreach (var unit in units)
        {
            if (power.hp > 0)
                unit.Heal(power.hp);
            if (isTimed)
                unit._charaStatus.setSupport2(null, null, 0, ABILITY_TYPE.NONE, SKILL_TYPE.NONE, boost, target.time, bMultiCheck: false);
            if (power.super_skill <= 0)
                continue;
            // The power is a percentage of the full gauge, cut off at 100: 50 adds half a gauge,
            // 250 a whole one.
            var gain = Math.Min(power.super_skill, 100) * Constants.SUPER_SKILL_GAUGE_MAX / 100;
            unit._param.AddSuperSkill(gain, bResetWaitTime: true);
            unit._param.AddAwakening(gain, bResetWaitTime: true);
        }
        if (showsChain)
            Hud.setLifeTimeBattleDramaChain(isTimed && units.Count > 0 ? target.time : PlainChainSeconds);
    }

    /// <summary>They appear in a row in the field's middle; those that the gauge has no room for fall away.</summary>
    static void GiveOrbs(JOB_TYPE[] jobs)
    {
        const float Gap = 0.9f;
        var gauge = Hud._panelManaGage;
        // Read once before the loop, so orbs on their way into the gauge don't change it. With
        // room for 3 of 5 orbs, indices 4 and 3 fall and 2 to 0 go in.
        var room = gauge._manaGageNowMaxNum - gauge.GetCurrentManaNum();
        var middle = new Vector3(GroundManager.groundWidth * GroundManager.boxWidth, 0, GroundManager.groundDepth * GroundManager.boxDepth) / 2;
        for (var i = jobs.Length - 1; i >= 0; i--)
        {
            var place = middle + Vector3.UnitX * Gap * (i + 1 - jobs.Length / 2f);
            var color = ManaIcon.transELEMENT_TYPE_FLAG(Constants.GetJobMana(jobs[i]));
            if (i < room)
                gauge.ProduceManaFromField(color, place);
            else
                gauge.makeIcon(color, CameraManager.Get()!.GetPositionWorldToGui(place), animate: false, isBoost: false)?.Fall(1, 0.5f);
        }
    }

    void CheckDrama()
    {
        _EventPlayer?.Object.Destroy();
        _EventPlayer = null;
        // Scenes count waves from 1 and nNowWave from 0. Several scenes for one wave play in the
        // array's order, one for each return to this method.
        _NowPlayDramaInfo = _battleManager.BatleDramaArray.Except(_PlayedDrama).FirstOrDefault(drama => drama.w == nNowWave + 1);
        if (_NowPlayDramaInfo is null)
        {
            _battleManager.SetBattleSpeed(Gui._bFastPlayButton ? _battleManager.GetFastSpeedValue() : 1);
            Hud.EnableInput(true, true, true, bResetDrag: true, true);
            Gui.SetVeylornSkillButtonEnabled(true);
            (kEMode, _fCleanTime) = (eMode.Generate, 0);
        }
        else if (!PlayerManager.Get()!.IsHeroAppearing())
        {
            // Noted before it loads, so that a scene which fails to start is passed over at the
            // next check and not tried again.
            _PlayedDrama.Add(_NowPlayDramaInfo);
            _battleManager.SetBattleSpeed(1);
            kEMode = eMode.DramaInit;
        }
    }

    void InitDrama()
    {
        // Set first as the way out: each early return below leaves it, and only a scene that has
        // begun to load replaces it.
        kEMode = eMode.DramaCheck;
        if (DataManager.battle.drama is not { } drama)
            return;
        _EventPlayer = Resources.Instantiate<EventPlayer>("2D/Prefab/Event/Null_Event", Gui._parentResult);
        if (_EventPlayer is null)
            return;
        var chapter = DataManager.quest.findCurrent(DataManager.quest.lastPlayedQuest?.quest_id ?? 0)?.current_chapter ?? 0;
        _EventPlayer.LoadDramaData(drama);
        _EventPlayer.SetBaseDepth(DramaDepth);
        _EventPlayer.SetScreenHeight(DramaHeight);
        // A scene that the drama lacks would be waited for without end.
        if (!_EventPlayer.Initialize($"{chapter}B{_nBattleDramaCount++}"))
            return;
        _EventPlayer.PlayOverField();
        _EventPlayer.SetBattleDramaParam(_NowPlayDramaInfo!.d);
        kEMode = eMode.DramaLoad;
    }

    void StartDrama()
    {
        if (!_EventPlayer!._isCharaTexReady)
            return;
        _EventPlayer.StartEvent();
        _EventPlayer.HideSkipButton(true);
        kEMode = eMode.DramaPlay;
    }

    void PlayDrama()
    {
        var player = _EventPlayer!;
        if (player.ShowDramaticChain && !Hud.isDispBattleDramaChain())
            Hud.startBattleDramaChain();
        if (!player._isEventDone)
            return;
        kEMode = eMode.DramaCheck;
        if (player.GetSelectIdx() is not (0 or 1))
            return;
        // The answer must be used here, since the next CheckDrama destroys the player that holds
        // it.
        DataManager.battle.BattleDS = player.GetSelectIdx() + 1;
        if (_NowPlayDramaInfo!.d is { } choice && (player.GetSelectIdx() == 0 ? choice.select1 : choice.select2) is { } power)
            BattleDramaPowerup(choice.target ?? new(), power, player.ShowDramaticChain);
    }
}
