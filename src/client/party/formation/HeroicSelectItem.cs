/*
 * Presents one hero candidate as a row that is released, locked or covered by a reason why he is
 * taken. Initialize sets the type from the skill level; the panel may then lay a cover over it and
 * mark a search hit. SetType alone decides which info groups and buttons show, so the covers go
 * through it. Taps are sent to the parent by method name with the row as argument.
 */
namespace Veylorn;

/// <summary>One character in the choice of a hero: his skill, or what releases it.</summary>
public sealed class HeroicSelectItem : Component
{
    /// <summary>Released, not released yet, barred from this party, standing in another party of the tower.</summary>
    public enum InfoType { Active, NonActive, UnSelectable, InOtherParty, Max }

    public const string Fought = "已出擊";

    const string _spriteNameBtnSelect = "Com_Button02_Normal05", _spriteNameBtnDeselect = "Com_Button02_Normal07";

    /// <summary>By <see cref="InfoType"/>.</summary>
    [Ui] SceneObject[] _nullSkillInfo;
    [Ui] Picture _texChara;
    [Ui] Label _labelSkillName, _labelSkillLv, _labelSkillTxt, _labelNonActiveSkillName, _labelReqQuestInfo, _labelDisableMsg, _labelInOtherParty, _selBtnTxt;
    [Ui] SceneObject _activeBase, _btnInfo, _nullSearchInfo, _nullTowerAbility;
    [Ui] Button _btnSelect;
    [Ui] SceneObject _selectIcon;
    [Ui] ClipPlayer _animSelect;

    SceneObject _parent;
    InfoType _curType;
    /// <summary>
    /// Set for a hero who has fought and is still chosen here; once he is let go, SetSelectState
    /// turns this into a cover that bars him.
    /// </summary>
    bool _isUsedTowerMember;

    public CardInfo CardInfo { get; private set; }
    public int CharaId => CardInfo.ID;
    public bool IsSelected { get; private set; }

    /// <summary>The face stays hidden until it has come.</summary>
    public static void LoadCharaTex(Picture face, int charaId)
    {
        face.Enabled = false;
        face.LoadTextureFromBundle("Trimmed_BustUp", CharaPicture.Face(charaId));
    }

    /// <summary>A row has room only for what stands before the first heading.</summary>
    public static string GetTrimmedSkillText(string orgTxt)
    {
        // Line breaks are converted first so that those before the heading can be trimmed:
        // "A\n\n【B】C" becomes "A". A text that starts with a heading becomes empty.
        var text = orgTxt.WithLineBreaks();
        return text.IndexOf('【') is >= 0 and var heading ? text[..heading].TrimEnd('\n') : text;
    }

    /// <summary>
    /// Rows are reused, so the flag of the last use is cleared before SetSelectState reads it;
    /// otherwise an unselected hero could be covered as having fought.
    /// </summary>
    public void Initialize(SceneObject parent, CardInfo card, HeroicSkillParameter heroicParam, bool selected, PartyManager.PartyType party_type)
    {
        (_parent, CardInfo, _isUsedTowerMember) = (parent, card, false);
        var level = DataManager.heroicSkill.GetHeroicSkillLv(card);
        _labelSkillName.Text = _labelNonActiveSkillName.Text = heroicParam.name;
        (_labelSkillLv.Text, _labelSkillTxt.Text) = ($"Lv.{level}", GetTrimmedSkillText(heroicParam.text));
        // A level of 0 means not released, and only then is the condition worked out.
        _labelReqQuestInfo.Text = level > 0 ? "" : UnlockText(card);
        _nullTowerAbility.Active = level > 0 && party_type == PartyManager.PartyType.Tower && CardListItem.HasTowerAbility(card, isHero: true);
        _nullSearchInfo.Active = false;
        SetType(level > 0 ? InfoType.Active : InfoType.NonActive);
        SetSelectState(selected);
        LoadCharaTex(_texChara, card.ID);
    }

    /// <summary>
    /// Sets only the row's look and state; telling the parent is left to OnSelectDecide, so the
    /// panel can call this without an echo.
    /// </summary>
    public void SetSelectState(bool selected)
    {
        IsSelected = _activeBase.Active = _selectIcon.Active = selected;
        if (selected)
            _animSelect.Restart(_animSelect.Default);
        (_btnSelect.NormalSprite, _selBtnTxt.Text) = selected ? (_spriteNameBtnSelect, "解除") : (_spriteNameBtnDeselect, "決定");
        _btnSelect.UpdateColor();
        // A hero who has fought on this floor may be let go, but not taken again.
        if (!selected && _isUsedTowerMember)
            SetUnSelectableCover(Fought);
    }

    /// <summary>
    /// Call it after the covers, since the type at that moment decides: a locked row or one in
    /// another party shows no mark.
    /// </summary>
    public void SetSearchVisible(bool active) => _nullSearchInfo.Active = active && _curType is InfoType.Active or InfoType.UnSelectable;

    public void SetUnSelectableCover(string msg = "已設定於隊伍中")
    {
        // A locked row keeps showing its unlock condition instead of a cover.
        if (_curType == InfoType.NonActive)
            return;
        _labelDisableMsg.Text = msg;
        SetType(InfoType.UnSelectable);
    }

    /// <summary>The row can still be chosen.</summary>
    public void SetInOtherPartyCover(bool used, string partyName)
    {
        // Only a plain released row takes this cover, so a locked or barred one stays as it is.
        if (_curType != InfoType.Active)
            return;
        (_isUsedTowerMember, _labelInOtherParty.Text) = (used, used ? Fought : $"{(partyName == "" ? "其他隊伍" : partyName)}設定中");
        SetType(InfoType.InOtherParty);
    }

    /// <summary>
    /// Empty when there is no expansion entry or its quest is unknown.
    /// </summary>
    static string UnlockText(CardInfo card)
    {
        if (DataManager.heroicSkill.GetHeroicSkillExpansion(card) is not { } entry)
            return "";
        // Reached only at level 0: the entry is open but the skill has not been taken yet, so the
        // text names the item and no longer the quest.
        if (entry.IsOpened(card.cacheCharaParameter?.expansion, card))
            return "使用義勇軍記解放英雄技能";
        if (entry.border_quest is not { } needed || DataManager.quest.findDigest(needed.quest_id) is not { } quest)
            return "";
        // Newer quests supply their own title. Older ones are named by episode, whose step counts
        // from 0, so step 2 reads 第3話; with neither, only the closing words remain.
        var title = quest.v3 || quest.qversion >= 4 ? quest.GetEpisodeTitle()
            : DataManager.episode.getEpisodeDesc(needed.quest_id) is { } episode ? $"{episode.name} 第{episode.step + 1}話"
            : "";
        return title + " 通關解放";
    }

    void SetType(InfoType type)
    {
        _curType = type;
        // A hero in another party keeps both buttons, whereas a locked or barred row can be
        // neither opened nor chosen.
        _btnInfo.Active = _btnSelect.Object.Active = type is InfoType.Active or InfoType.InOtherParty;
        // The skill itself stays visible beneath both covers; only a locked row hides it.
        for (InfoType group = 0; group < InfoType.Max; group++)
            _nullSkillInfo[(int)group].Active = group == type || group == InfoType.Active && type != InfoType.NonActive;
    }

    void OnSelectInfo()
    {
        Sfx.Play("SE_TOUCH");
        _parent.Send("SelectCharaInfo", this);
    }

    void OnSelectDecide()
    {
        Sfx.Play(IsSelected ? "SE_CANCEL" : "SE_FIX");
        // The state flips before the message goes out, because the panel reads IsSelected as the
        // result of the tap.
        SetSelectState(!IsSelected);
        _parent.Send("SelectHeroicItem", this);
    }
}
