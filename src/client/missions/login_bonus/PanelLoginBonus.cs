/*
 * Runs the daily stamp sheet as a chain of steps, each of which waits for the one before.
 * Initialize must come first: it takes the session's bonus into the fields that the steps read,
 * and draws the sheet as it stood before today. Present then stamps today, tells of today's items,
 * adds the total and full-sheet rewards where there are any, and ends with next week's sheet or
 * tomorrow's items. Apart from the full-sheet reward, the messages share one box, which Tell
 * clears, fills, sizes and closes.
 */
namespace Veylorn;

/// <summary>Stamps today on the week's sheet, and tells what that brought and what comes next.</summary>
public sealed class PanelLoginBonus : LoginBonusPanel
{
    const float DISABLE_SKIP_TIME = 0.5f;
    const int TIME_SIX_DAY = 6 * 86400, TIME_SEVEN_DAY = 7 * 86400;

    /// <summary>Days beyond the sheet's last place bring that one's items again.</summary>
    const int LastPlace = 4;

    const int MessageMargin = 44, MostMessageHeight = 330;

    [Ui] PanelLoginBonusList[] _itemList;
    [Ui] Label _bonusDate, _labelStampNum, _labelMessage, _labelCompleteBonusItem;
    [Ui] Tween _tweenerDate, _tweenerMessage;
    [Ui] Widget _spriteMessage_Base;
    [Ui] SceneObject _nullRows;
    [Ui] ClipPlayer _nullCompleteBonus;
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] ParticleSystem _nullEffectTotalStampBonus;

    LoginBonus _bonus = new();

    /// <summary>Today's place on the sheet, and all stamps with today's.</summary>
    int _index, _totalStampNum;

    public static PanelLoginBonus? Create(SceneObject parent) => Resources.Instantiate<PanelLoginBonus>("2D/Prefab/LoginBonus/Panel_LoginBonus", parent);

    public void Initialize()
    {
        // Without a bonus in the session the empty one stays, so _bonus is not null in the later
        // steps.
        _bonus = DataManager.session.login_bonus ?? _bonus;
        (_index, _totalStampNum) = (_bonus.bonus_idx, _bonus.total_bonus_cnt);
        SetDate(_bonus.week_end_time);
        // Today's stamp is still to come: a total of 12 shows 11 until StampIn writes 12, and a
        // total of 0 stays 0.
        _labelStampNum.Text = $"{Math.Max(_totalStampNum - 1, 0)}";
        // With _index 2, places 0 and 1 come stamped already, and StampIn adds the stamp at 2.
        _itemList[0].Initialize(_bonus.this_week, _index);
        _itemList[1].Initialize(_bonus.next_week, 0);
    }

    protected override IEnumerator Present()
    {
        Sfx.Play("SE_CHARA_SLIDE_01");
        yield return Wait.RealSeconds(1);
        yield return StampIn();
        yield return TodayBonusIn();
        if (_bonus.total_stamp_bonus is { } forTotal)
            yield return TotalStampBonusIn(forTotal);
        // Only the first item is shown; a null or empty list, or a null first item, skips the
        // step.
        if (_bonus.complete_bonus is [{ } forSheet, ..])
            yield return CompleteBonusIn(forSheet);
        yield return daSession.IsLastDay() ? NextWeekIn() : NextBonusIn();
    }

    IEnumerator StampIn()
    {
        _itemList[0].UpdateStamp(_index);
        _labelStampNum.Text = $"{_totalStampNum}";
        yield return Wait.RealSeconds(0.5f);
    }

    IEnumerator TodayBonusIn()
    {
        Sfx.Play("SE_MESSAGE_01");
        yield return Tell("今天的登入獎勵已送至禮物箱！", ItemsOf(_bonus.this_week, _index));
    }

    IEnumerator TotalStampBonusIn(ItemDetail[] items)
    {
        Sfx.Play("SE_LOGIN_STAMP_CLEAR");
        _nullEffectTotalStampBonus.Play();
        yield return Tell($"印花總數{_totalStampNum}個完成！！\n贈送特別獎勵喔！ ", items);
    }

    IEnumerator NextBonusIn()
    {
        _itemList[0].InitNextArrow(_index + 1);
        var message = _index is LastPlace or LastPlace + 1 ? "這週的印花集滿了！\n明天登入還能再拿到這個喔♪" : "明天登入就能拿到這個喔♪";
        yield return Tell(message, ItemsOf(_bonus.this_week, _index + 1));
    }

    /// <summary>
    /// Day 5 is read as place 4. A missing week, or a place that a shorter week lacks, gives null,
    /// which Tell passes on to AddRows.
    /// </summary>
    static ItemDetail[]? ItemsOf(ItemDetail[][]? week, int day) => week?.ElementAtOrDefault(Math.Min(day, LastPlace));

    /// <summary>
    /// Both ends count: the last day less six is the first of seven.
    /// </summary>
    void SetDate(int weekEnd) => _bonusDate.Text = $"{DayOf(weekEnd - TIME_SIX_DAY)}～{DayOf(weekEnd)}";

    IEnumerator Tell(string message, ItemDetail[]? items)
    {
        // Walks a copy, because destroying rows changes the children.
        foreach (var old in _nullRows.Children.ToArray())
            old.DestroyNow();
        _labelMessage.Text = message;
        // The text has to be set before its height is read. A text of 60 and rows of 100 make 204
        // with the margin; the text then sits at 102 - 22 + 4 = 84, and the rows at 84 - 60 - 6 =
        // 18.
        var height = _labelMessage.Height + LoginBonusText.AddRows(_nullRows, items) + MessageMargin;
        _spriteMessage_Base.Height = (int)Math.Min(height, MostMessageHeight);
        _labelMessage.Object.LocalY = _spriteMessage_Base.Height / 2f - MessageMargin / 2f + 4;
        _nullRows.LocalY = _labelMessage.Object.LocalY - _labelMessage.Height - 6;
        _tweenerMessage.Restart();
        yield return WaitForTap(DISABLE_SKIP_TIME);
        _tweenerMessage.PlayReverse();
        // Keeps the next step from refilling the box while it is still closing.
        yield return Wait.RealSeconds(_tweenerMessage.Duration);
    }

    IEnumerator CompleteBonusIn(ItemDetail item)
    {
        Sfx.Play("SE_BONUS_ALL_GET");
        _nullCompleteBonus.Object.Active = true;
        _nullCompleteBonus.Play("LoginBonus_Get_In");
        LoginBonusText.ShowIcon(_commonItemIcon, item);
        _labelCompleteBonusItem.Text = LoginBonusText.NameAndAmountOf(item) + "贈送給你";
        yield return WaitForTap(DISABLE_SKIP_TIME);
        _nullCompleteBonus.Play("LoginBonus_Get_Out");
        // Switching the object off earlier would cut the closing clip short.
        yield return Wait.For(() => !_nullCompleteBonus.IsPlaying());
        _nullCompleteBonus.Object.Active = false;
    }

    IEnumerator NextWeekIn()
    {
        Sfx.Play("SE_NEW_SHEET");
        _itemList[0].Turn(isComing: false);
        // Initialize has prepared this sheet with next week's items and no stamps.
        _itemList[1].Turn(isComing: true);
        _itemList[1].InitNextArrow(0);
        SetNextWeekDate();
        yield return Tell("下週起會更新清單！\n期待下次的獎勵哦♪", ItemsOf(_bonus.next_week, 0));
    }

    void SetNextWeekDate()
    {
        SetDate(_bonus.week_end_time + TIME_SEVEN_DAY);
        _tweenerDate.Restart();
    }
}
