/*
 * Shows one card of a party, or an empty cell, and lets the player spend a boost item on it.
 * Initialize resets the cell and draws the card; CheckEventAbility has to come after it, because
 * it reads the stored card and sets marks that Initialize switches off. Taps stay off until
 * setUseItem offers an item that the card can take. A tap then opens a dialog, and a yes leads to
 * a server request that ends in a message to the parent or an error window.
 */
using static Veylorn.ClientData;

namespace Veylorn;

/// <summary>One member on a page of the party check.</summary>
public sealed class PartyCharaItem : Component
{
    /// <summary>Those of this home suffer nothing in a strange vortex while the server exempts them.</summary>
    const int ExemptHome = 2;
    static readonly Color Gray = new(0.5f, 0.5f, 0.5f), UzuBase = Color.Parse("AD371C"), StrangerTint = Color.Parse("8868A1"), StrangerBase = Color.Parse("78003C");

    [Ui] Sprite _baseSprite, _jobIcon, _spriteSupporter, _rateUpIcon;
    [Ui] Label _txtLv, _txtUseItemInfo;
    [Ui] Picture _charaIconLong, _supporterIcon;
    [Ui] Collider _selectItem;
    [Ui] SceneObject _nullSupporter, _nullEventAbility, _nullSelectState, _nullUzuAppeal, _nullLv;
    SceneObject? _parent;
    CardInfo? _cardInfo;
    int _useItemId;

    public void Initialize(SceneObject parent, CardInfo? card, int supporterId, bool showSupporter, bool isDenju)
    {
        (_parent, _cardInfo) = (parent, card);
        _nullEventAbility.Active = _nullSelectState.Active = _nullUzuAppeal.Active = false;
        // Cells are filled again when the page turns to another party, so the text, grey tint and
        // tap area of the last use are cleared before an empty cell returns early.
        Refuse("");
        var chara = card?.cacheCharaParameter;
        (_jobIcon.Enabled, _nullLv.Active, _nullSupporter.Active) = (chara is not null, chara is not null && card!.lv >= 1, chara is not null && showSupporter);
        _charaIconLong.ShowBuiltIn(chara is null ? null : "Common/cha_2d_tanz_Blank");
        _baseSprite.Enabled = chara is not null;
        if (chara is null)
            return;
        var job = (int)chara.jobtype;
        _baseSprite.Gradient = (PanelPartyMenu._jobPlateColTop[job], PanelPartyMenu._jobPlateColBtm[job]);
        (_jobIcon.SpriteName, _txtLv.Text) = (PanelPartyMenu._jobIconTableS[job], StringUtil.IntToString(card!.lv));
        _spriteSupporter.SpriteName = isDenju ? "Prt_Icon_Denju" : "Prt_Icon_Kizuna";
        _charaIconLong.LoadTextureFromBundle("Card_LongVer3", CharaPicture.Tanzaku(card.ID));
        _supporterIcon.ShowCharaIcon(supporterId);
    }

    public void CheckEventAbility(int difficultyKind, bool isFixedHelper)
    {
        if (_cardInfo is not { } card)
            return;
        var battle = DataManager.clientData.battleType;
        // The && binds first: a quest ability counts only in a Normal battle, while an event
        // ability counts in all battle types.
        _nullEventAbility.Active = HelperInfoItem.HasAbilityOfEvent(card, isFixedHelper) || battle == BattleType.Normal && card.IsQuestAbility(difficultyKind);
        if (battle == BattleType.Uzu)
        {
            _rateUpIcon.SpriteName = "main_gui_Uzu_RateUp";
            CheckEventAbilityUzu(card, _nullSelectState, _charaIconLong, _nullUzuAppeal, _nullEventAbility, null);
        }
        // Comes after the vortex check, so the medal sprite wins when both apply.
        if (HelperInfoItem.HuntsMedals(card, isFixedHelper))
            (_rateUpIcon.SpriteName, _nullUzuAppeal.Active) = ("main_gui_Trade_MedalUp", true);
    }

    /// <summary>Marks a card that earns more in the chosen vortex, and darkens one that is weakened there.</summary>
    public static void CheckEventAbilityUzu(CardInfo card, SceneObject selectState, Picture portrait, SceneObject? uzuAppeal, SceneObject? eventMark, Sprite? baseSprite)
    {
        // Both stay false without a chosen stage or character data, which gives the plain look.
        var (isStranger, earnsMore) = (false, false);
        if (DataManager.Uzu.selectedInfo is { } stage && card.cacheCharaParameter is { } chara)
        {
            // One matching home, own or battle, is enough to avoid the penalty. For a stage of
            // home 3, a card with home 2 and battle_home 1 is a stranger, unless the exemption is
            // on.
            isStranger = chara.home != stage._home && chara.battle_home != stage._home && !(chara.home == ExemptHome && DataManager.config.IsUzuMajinDebuffExemption());
            // Here battle_home doesn't help: a card that matches only by it is not weakened, but
            // needs an ability of its own to earn more.
            earnsMore = chara.home == stage._home && stage._homeRate > 0 || card.IsUzuAbility();
        }
        (selectState.Active, portrait.Color) = (isStranger, isStranger ? StrangerTint : Color.White);
        baseSprite?.Color = isStranger ? StrangerBase : UzuBase;
        uzuAppeal?.Active = earnsMore;
        eventMark?.Active = earnsMore;
    }

    /// <summary>
    /// Refuse has to run first, because it always turns the tap area off; the assignment after it
    /// turns it on again for a present card below its current maximum level. Without an item the id
    /// becomes 0 and taps stay off.
    /// </summary>
    public void setUseItem(StrengthItem? item)
    {
        var isGrown = item && _cardInfo is { } card && card.lv == card.maxlv_now;
        Refuse(isGrown ? "因為LvMAX\n無法使用" : "");
        (_useItemId, _selectItem.Enabled) = (item?.GetItemCode() ?? 0, item && !isGrown && _cardInfo is not null);
    }

    /// <summary>Takes no taps; with a reason it is also greyed.</summary>
    public void Refuse(string reason) => (_txtUseItemInfo.Text, _charaIconLong.Color, _selectItem.Enabled) = (reason, reason == "" ? Color.White : Gray, false);

    static string StatueName(int itemId) => itemId == (int)ItemCode.EXP_UP_01 ? "祝福之神像" : "超祝福之神像";

    void OnCardTap()
    {
        if (_cardInfo is not { } card || PanelUseItemDialog.Create(World.Find(ScreenDialog.HolderName) ?? _parent) is not { } dialog)
            return;
        Sfx.Play("SE_TOUCH");
        // Copied into locals so that the answer uses the item named in the dialog, even if
        // setUseItem changes the field in the meantime.
        var (itemId, name) = (_useItemId, StatueName(_useItemId));
        var message = $"2小時內參加消耗AP的任務之\n角色經驗值能夠上升的奇妙雕像。\n\n{WkitFontColorTag.green}{name}{WkitFontColorTag.end}要使用嗎？\n\n對象角色\n"
            + (card.isExpUp ? "\n" + SeqMap.Red($"※現在使用中的{StatueName(card.exp_up_id)}之效果會被覆蓋。") : "");
        dialog.SetCommonDialog(Answer, card.isExpUp ? PanelUseItemDialog.TitleType.WithCaution : PanelUseItemDialog.TitleType.None, message, true, true, card.ID);
        dialog.SetOKButtonTxt("是");
        dialog.SetCancelButtonTxt("否");

        void Answer(bool yes)
        {
            dialog.Dismiss(destroy: true);
            if (!yes)
                return;
            // Sent as soon as the player agrees, before the request, so the parent gets it whether
            // or not the item can be used.
            _parent?.Send("resetCharaItems");
            MapCommonUtil.Request(answer => DataManager.accessor.useItem(answer, itemId, card.idx), result =>
            {
                if (result == DP_RESULT.OK)
                    _parent?.Send("selectUseItem", false);
                else
                    SequenceManager.SetErrorWindow(null, name + "不能使用。\n請再選擇一次", "OK");
            });
        }
    }
}
