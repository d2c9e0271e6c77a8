/*
 * Shows one RaidInfo as a row that is either counting down or ended. InitRaidItem fills the fixed
 * parts and picks the first state; from then on OnFrame calls setTime whenever the server time
 * changes, until the time runs out. The visible time label is itself the mark of a running
 * countdown: ShowEnd hides it, and that stops the updates. A tap sends the RaidInfo to the owner
 * as "OnTouchList".
 */
namespace Veylorn;

/// <summary>A boss in the raid's list, with the time that it stays. A raging one also shows its combo.</summary>
public sealed class RaidListItem : Component
{
    const int GaugeWidth = 226;
    static readonly Color _colorBlue = new(0.314f, 0.176f, 1), _colorRed = new(1, 0.098f, 0.784f), _txtColOutline = new(0.047f, 0, 0.54f), _txtCol = new(0.85f, 0.86f, 0.95f);

    [Ui] Label _bossName, _discoverer, _bossLv, _timeLeft, _txtTimeState, _txtHP, _txtEndInfo, _labelComboNum, _labelComboAtk, _labelSoulNum;
    [Ui] Sprite _baseSprite, _hpGage, _endInfoBase, _colorBox;
    [Ui] Sprite[] _darkened;
    [Ui] Picture _iconTex;
    [Ui] SceneObject _discoverer_base, _nullCoop;

    SceneObject? _parentObj;
    RaidInfo? _raidInfo;
    int _shownTime;

    public void InitRaidItem(SceneObject parent, RaidInfo info)
    {
        // The caller must pass an info with boss parameters; unlike RaidBossHead, this row doesn't
        // check for them.
        var (boss, isAnger) = (info.boss_param!, info.isAnger());
        (_parentObj, _raidInfo, _discoverer_base.Active, _nullCoop.Active) = (parent, info, info.own, isAnger);
        _iconTex.ShowCharaIcon(boss.boss_eneid);
        _discoverer.Text = info.discoverer_name.IsNullOrEmpty() ? "發現者不明" : info.discoverer_name;
        (_bossName.Text, _bossLv.Text) = isAnger ? ("暴走" + boss.name, "?") : (boss.name, $"{boss.lv}");
        // A defeated boss reads as 0 whatever its stored HP. Both numbers are padded to five
        // places, as in " 1200/ 5000", to keep the rows aligned.
        _txtHP.Text = $"{(info.smashed ? 0 : boss.hp),5}/{boss.hpMax,5}";
        RaidBossHead.SetGauge(_hpGage, boss, GaugeWidth);
        if (isAnger)
            ShowCombo(info);

        // A living boss counts down. A defeated one offers its reward if the player attacked it,
        // and otherwise only the removal of its record.
        if (!info.smashed)
            setTime();
        else if (info.IsAttacked())
            ShowEnd("領取報酬", "", _colorRed);
        else
            ShowMissed();
    }

    protected override void OnFrame()
    {
        // Server time is compared so that the text is rebuilt when the clock moves, not on every
        // frame.
        if (_raidInfo is not null && _timeLeft.Object.Active && _shownTime != DataManager.getServerTime())
            setTime();
    }

    void ShowCombo(RaidInfo info)
    {
        const int ComboHeight = 62;
        // This adds to the present height, so filling the same row twice with a raging boss would
        // make it 124 taller instead of 62.
        _baseSprite.Height += ComboHeight;
        (_colorBox.Color, _labelComboNum.Text) = (RaidBossHead.AngerColor, $"{info.combo_num}");
        _labelComboAtk.Text = $"我方攻擊力＋{info.anger_strength}％ 法珠＋{info.anger_preset_mana_num}";
        _labelSoulNum.Text = $"參加者可獲得報酬！與同伴協力吧！　[c][FFFFFF]消費{daRaid.RaidStaminaName}0{WkitFontColorTag.end}";
    }

    void setTime()
    {
        // Stores the time shown, for OnFrame to compare, while working out what is left. 3725
        // seconds give 01:02:05. Exactly 0 still shows as 00:00:00, and the row ends from -1 on.
        var left = _raidInfo!.validtime - (_shownTime = DataManager.getServerTime());
        if (left >= 0)
            _timeLeft.Text = $"剩餘時間 {left / 3600:D2}:{left / 60 % 60:D2}:{left % 60:D2}";
        else if (!_raidInfo.IsAttacked())
            ShowMissed();
        else
        {
            // The time ran out on a boss that the player had attacked, so there is a record to
            // look at, unlike in ShowMissed.
            ShowEnd("確認紀錄", "時間結束", _colorBlue);
            (_txtTimeState.Color, _txtTimeState.EffectColor) = (new(1, 0, 0), new(0, 0, 0));
            SetBaseDesableColor();
        }
    }

    void ShowMissed()
    {
        ShowEnd("刪除紀錄", "未參加", _colorBlue);
        (_txtTimeState.Color, _txtTimeState.EffectColor) = (_txtCol, _txtColOutline);
        SetBaseDesableColor();
    }

    void ShowEnd(string action, string state, Color color)
    {
        // Hiding the label also ends the countdown in OnFrame, so the end state is entered once.
        _timeLeft.Object.Active = false;
        _endInfoBase.Object.Active = true;
        _endInfoBase.Color = color;
        _txtEndInfo.Text = action;
        _txtTimeState.Text = state;
    }

    void SetBaseDesableColor()
    {
        // Halves the present colours and keeps the alpha. A second run would halve them again, so
        // it relies on ShowEnd having stopped the countdown.
        foreach (var sprite in _darkened)
            sprite.Color = new(sprite.Color.R / 2, sprite.Color.G / 2, sprite.Color.B / 2, sprite.Color.A);
    }

    void Execute()
    {
        Sfx.Play("SE_TOUCH");
        // Hands on the boss's picture before the owner hears of the choice, so that it is in place
        // for whatever the owner opens.
        MapTextureManager.SetSelectedQuestIcon(_iconTex.Texture);
        _parentObj?.Send("OnTouchList", _raidInfo!);
    }
}
