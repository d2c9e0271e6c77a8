/*
 * Fills a cell's face from the card or item it holds, which must be set beforehand. SetupCardData
 * sets name and rarity, then branches on the card type into a character, weapon or resource setup.
 * SetStatusDispType checks whether the card type has the wanted status line and remembers it in
 * _curStatusType, and ShowStatusLine switches the objects. A character's health, attack and cost
 * go through SetHpAtkCost, which also stores the plain cost that GetCost returns.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

// What a cell tells of a character, a weapon or a material.
public sealed partial class CardListItem
{
    public const string PinkHeartIcon = "prt_gui_heart_01", RedHeartIcon = "prt_gui_heart_03", GoldHeartIcon = "prt_gui_heart_08";

    /// <summary>
    /// Quoted parts are literal text in a number format, so 120 comes out as 120 between the colour
    /// tag and its end tag.
    /// </summary>
    const string Raised = $"'{WkitFontColorTag.green2}'0'{WkitFontColorTag.end}'";
    const int MaxNumTxtWidth = 90, PreciousRarity = 5;

    /// <summary>
    /// Both frame tables are indexed by CardInfo.GetRarityIndex, so they must keep the same order
    /// and cover the indexes it returns.
    /// </summary>
    static readonly string[] FrameTexNameTop = ["prt_gui_tnzk_Top03", "prt_gui_tnzk_Top02", "prt_gui_tnzk_Top01"];
    static readonly string[] FrameTexNameBtm = ["prt_gui_tnzk_Bottom03", "prt_gui_tnzk_Bottom02", "prt_gui_tnzk_Bottom01"];

    [Ui] Sprite _jobIcon, _jobIconSecond, _weaponIcon, _rarityStar;
    [Ui] Label _name, _txtLevel, _hpLabel, _attackLabel, _txtCostOnTop, _containNum, _arcanaSpaceNum, _timeLimitLabel, _weaponAbility;
    [Ui] SceneObject _nullCostOnTop, _nullWeaponStatus, _weaponAbilityRoot, _weaponRuneRoot, _nullShine;

    /// <summary>By <see cref="CardStatusType"/>; cost and affection share one line.</summary>
    [Ui] SceneObject[] _nullStatus;

    [Ui] CardListItemInfoCostFavor _costFavorInfo;
    [Ui] CardListItemInfoExp _expInfo;
    [Ui] SyncedClip _numFlipAnim;
    [Ui] WeaponStrength[] _weaponStrengths;
    [Ui] RuneLoader _runeLoader;
    [Ui] HomeIconHandler _homeIconHandler;

    WeaponStatus? _weaponStatus;
    CardStatusType _curStatusType;
    /// <summary>
    /// _shownHome remembers the home whose icon is set, so that a refill with the same home skips
    /// the handler.
    /// </summary>
    int _costVal, _shownHome = -1;

    /// <summary>The level and its cap after the growth that is being planned.</summary>
    public int UpdateLv { get; private set; }
    public int UpdateMaxLv { get; private set; }

    public int GetCost() => _costVal;
    public CardStatusType GetCurrentStatusType() => _curStatusType;

    /// <summary>A line that this kind of card doesn't have changes nothing.</summary>
    public void SetStatusDispType(CardStatusType type)
    {
        var hasLine = _cardType switch
        {
            CardType.Chara => type != CardStatusType.TimeLimit,
            CardType.WeaponEvolve => type is CardStatusType.Weapon or CardStatusType.TotalNum,
            CardType.CharaLimitBreak => type == CardStatusType.TimeLimit,
            _ => type == CardStatusType.TotalNum,
        };
        // The type is stored along with the display, so that SetWeaponStatus can later redraw the
        // line that was last accepted.
        if (hasLine)
            ShowStatusLine(_curStatusType = type);
    }

    public void SetRarity(int rarity)
    {
        var metal = CardInfo.GetRarityIndex(rarity);
        (_cardFrameTop.SpriteName, _cardFrameBtm.SpriteName) = (FrameTexNameTop[metal], FrameTexNameBtm[metal]);
        // The star is held between 1 and 5: rarity 6 gives prt_gui_star_05 and 0 gives
        // prt_gui_star_01. The frame lookup above gets the rarity unclamped.
        _rarityStar.SpriteName = StringUtil.IntToString(Math.Clamp(rarity, 1, PreciousRarity), "'prt_gui_star_'00");
        _nullShine.Active = rarity >= PreciousRarity;
    }

    /// <summary>A candidate for supporter shows what it would add; a member with one shows the sum in green.</summary>
    public void SetHpAtkCost()
    {
        if (_memData is not { charaParam: { } chara, cardInfo: { } card })
            return;
        if (_curDispType is CardListDispType.SupporterSelect or CardListDispType.OwnHelperSupporterSelect)
        {
            var rates = GetSupportRates(_baseCharaParam, card, IsDenjuCheck(_baseCharaParam, chara));
            _costVal = chara.sup_cost;
            // Below level 40 the rates and the cost are shown as a dash, though _costVal keeps the
            // supporter cost. From 40 on a rate of 12 reads +12%; the percent sign is quoted
            // because a bare one in a number format multiplies the value by 100.
            var (rate, cost) = card.lv < _supporterReqLv ? ("'-'", "'-'") : ("'+'0'%'", "'+'0");
            ShowFigures(rates.Hp, rates.Atk, rate, cost);
            return;
        }
        var isSupported = _addSuppPara && _memData.SupporterCard is not null;
        // The out arguments come attack first, while ShowFigures takes health first.
        GetStatusValWithBonus(_memData, isSupported, out var atk, out var hp);
        _costVal = chara.cost + (isSupported ? _memData.SupporterCost : 0);
        ShowFigures(hp, atk, isSupported ? Raised : "", isSupported ? Raised : "");
    }

    public void SetGrowthGaugeUpdate(float rate, int lvUpNum, int limitBreakNum)
    {
        if (Card is not { } card)
        {
            DebugUtils.LogError("memberData or cardInfo is Null.");
            return;
        }
        (UpdateLv, UpdateMaxLv) = (card.GetUpdateLv(lvUpNum, limitBreakNum), card.GetUpdateMaxLv(limitBreakNum));
        _expInfo.SetAssumeExp(card, rate, lvUpNum, limitBreakNum);
    }

    /// <summary>Shows the weapon that the character holds now.</summary>
    public void ResetWeaponStatus()
    {
        // lockedWeapon holds one bit per weapon slot, and the shift binds before the &, so slot 2
        // tests the bit worth 4. If WeaponReserve yields nothing, the view stays as it is.
        if (Card is { } card && card.WeaponReserve(card.currentWeapon) is { } weapon)
            SetWeaponStatus(weapon, (card.lockedWeapon & 1 << card.currentWeapon) != 0);
    }

    public void SetWeaponStatus(WeaponData weapon, bool isLocked)
    {
        // Created for the first weapon and reused after that. The line is redrawn below because a
        // character's weapon view may be visible only while the weapon line is the current one.
        _weaponStatus ??= Resources.Instantiate<WeaponStatus>(WeaponStatus.TemplatePath, _nullWeaponStatus)!;
        _weaponStatus.SetWeaponData(weapon, isLocked, _resourceManager);
        ShowStatusLine(_curStatusType);
    }

    /// <summary>An item that also takes up room in the card box shows both numbers in turn.</summary>
    public void SetArcanaCardNum(int num)
    {
        _arcanaSpaceNum.Text = StringUtil.IntToString(num);
        _numFlipAnim.IsHeld = num < 1;
    }

    /// <summary>How long a limit-break material is good; in server seconds.</summary>
    public static string TimeLimitTxt(int start, int end) => DataManager.getServerTime() switch
    {
        _ when end < 1 => "無",
        var now when now < start => "可能使用前",
        var now when now < end => "剩餘" + DataManager.getDiffTime(end, isFuture: true, ato: false),
        _ => "過期",
    };

    void SetupCardData(CardListDispType type)
    {
        _name.Text = _arcanaItem?.name ?? _memData!._cardName;
        SetRarity(_arcanaItem?.GetRarity() ?? _memData!.GetRarity());
        Paint(Color.White);
        switch (_cardType)
        {
            case CardType.Chara:
                SetupCardDataCharacter(type);
                break;
            case CardType.WeaponEvolve:
                SetupCardDataWeapon();
                break;
            default:
                SetupCardDataResource(type);
                break;
        }
    }

    void SetupCardDataCharacter(CardListDispType type)
    {
        if (Card is not { cacheCharaParameter: { } chara } card)
        {
            DebugUtils.AssertionFailed($"charaParameter == NULL! id = {_cardId}");
            return;
        }
        if (chara.home != _shownHome)
            _homeIconHandler.SetIcon(_shownHome = chara.home);
        ShowJob(_jobIcon, chara.jobtype);
        // Null, from no buddy or an unknown one, makes ShowJob hide the second icon.
        ShowJob(_jobIconSecond, chara.buddyId > 0 ? DataManager.chara.get(chara.buddyId)?.jobtype : null);
        _txtLevel.Object.Active = true;
        _txtLevel.Text = StringUtil.IntToString(card.lv, "'Lv'0");
        _costFavorInfo.SetFavor(DataManager.charaFavorLv.GetCharaFavorLv(card.ID));
        _expInfo.SetExp(card);
        SetHpAtkCost();
        SetStatusDispType(_curStatusType);
        if (type is not (CardListDispType.MaterialSearch or CardListDispType.MaterialSearchBase))
            SetEventAbility();
    }

    void SetupCardDataWeapon()
    {
        // What is shown is the weapon that the row leads to, evol_dst. Without a row or weapon,
        // the name and rarity already set stay and the rest is left alone.
        if ((_arcanaItem?.wEvoParam ?? _memData?.wEvoParam) is not { } row || DataManager.weapon.get(row.evol_dst) is not { } weapon)
            return;
        (_weaponIcon.SpriteName, _weaponIcon.Object.Active) = (WeaponStatus.TypeIconOf(weapon), true);
        SetStatusDispType(_curStatusType);
        SetCount();
        foreach (var (i, (category, max)) in WeaponStatus.StrengthsOf(weapon).Index())
        {
            _weaponStrengths[i].SetCategory(category, WeaponInfo.ParamDisp.List);
            _weaponStrengths[i].SetValueMax(max, isSlash: false);
        }
        SetEquipRuleTags(row);
        (_weaponAbilityRoot.Active, _weaponRuneRoot.Active) = (!weapon.IsRuneWeapon(), weapon.IsRuneWeapon());
        // Ability text and runes are both filled, but only one of their roots is visible.
        WeaponStatus.ShowAbility(_weaponAbility, weapon);
        _runeLoader.SetupRunes(WeaponStatus.RunesOf(weapon, Card?.rune_list), _resourceManager, daRune.IconSize.Size_S);
    }

    void SetupCardDataResource(CardListDispType type)
    {
        if (_cardType != CardType.CharaLimitBreak)
        {
            ShowJob(_jobIcon, _cardType == CardType.CharaReinforce ? DataManager.chara.getReinforce(_cardId)?.jobtype : null);
            SetCount();
            if (type is not (CardListDispType.Reward or CardListDispType.PresentBox))
                SetStatusDispType(CardStatusType.TotalNum);
        }
        else if (DataManager.chara.getLimitBreak(_cardId) is { } row)
        {
            ShowJob(_jobIcon, row.jobtype);
            _timeLimitLabel.Text = TimeLimitTxt(row.start_time, row.end_time);
            SetStatusDispType(CardStatusType.TimeLimit);
        }
    }

    void SetCount()
    {
        // A member without an item counts as one piece and takes no extra room, which holds the
        // flip.
        _containNum.Text = StringUtil.LongToString(_arcanaItem?.itemNum ?? 1);
        // Has to follow the text, since the scale comes from the label's new width: 120 gives 90 /
        // 120 = 0.75, and 60 stays at 1.
        AdjustContainNumTxtSize();
        SetArcanaCardNum(_arcanaItem?.cardNum ?? 0);
    }

    /// <summary>A long number is squeezed into its room.</summary>
    void AdjustContainNumTxtSize() => _containNum.Object.LocalScale = new(Math.Min(1, (float)MaxNumTxtWidth / _containNum.Width), 1, 1);

    void ShowFigures(int hp, int atk, string format, string costFormat)
    {
        (_hpLabel.Text, _attackLabel.Text) = (StringUtil.IntToString(hp, format), StringUtil.IntToString(atk, format));
        _costFavorInfo.SetCost(_txtCostOnTop.Text = StringUtil.IntToString(_costVal, costFormat));
    }

    void ShowStatusLine(CardStatusType type)
    {
        var isOwnWeapon = _cardType == CardType.Chara && type == CardStatusType.Weapon;
        // A character's weapon has its own view instead of a line, so Max serves as an index
        // without a line. FavorOnly shares the entry of Cost.
        var line = isOwnWeapon ? CardStatusType.Max : type == CardStatusType.FavorOnly ? CardStatusType.Cost : type;
        for (var i = 0; i < _nullStatus.Length; i++)
            _nullStatus[i].Active = i == (int)line;
        _weaponStatus?.Object.Active = isOwnWeapon;
        PlaceName();
    }

    static void ShowJob(Sprite icon, JOB_TYPE? job)
    {
        // Comparing a null job gives false, so null hides the icon just as MAX does, and the cast
        // below never meets a null.
        icon.Object.Active = job < JOB_TYPE.MAX;
        if (icon.Object.Active)
            icon.SpriteName = PanelPartyMenu._jobIconTableNormal[(int)job!];
    }
}
