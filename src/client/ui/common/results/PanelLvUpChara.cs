namespace Veylorn;

/// <summary>
/// A character's level has risen: the new values, then the ability that it can give as a supporter, then a quest that
/// has opened. Some screens show only the picture, as a ground for effects of their own.
/// </summary>
public sealed partial class PanelLvUpChara : ScreenPresentation
{
    enum eState { LevelUp, SupAbiOpen, NewQuest, Info, Finish }

    /// <summary>Whose new quest was announced; it is told once. Maps begin anew with their quests.</summary>
    public static readonly HashSet<int> _newQuestCharaList = [];

    [Ui] Picture _charaTex;
    [Ui] Label _textNewQuest;
    [Ui] ClipPlayer _nullLvUpLogo;
    [Ui] SceneObject _nullLimit, _nullBelt, _nullInfoLvUp, _nullInfoNewQuest, _nullEffectPos, _nullSupporterEffect;

    eState _state;
    CharaResultInfo? _info;
    bool _isNewQuest, _isSupAbiOpened;
    PanelSupAbiEffect? _supAbiEffect;

    /// <summary>The ability's window stands where the parent is, not at the screen's edge.</summary>
    public bool isAnchorOff { get; set; }

    /// <summary>For a screen that has a window and words of its own.</summary>
    public PanelSupAbiEffect.Type? AbilityWindow { get; set; }
    public Func<QuestDigest, string> QuestText { get; set; } = NewQuestText;

    public override bool IsDone() => _state == eState.Finish;

    public void SetLevelUpInfo(CharaResultInfo info)
    {
        _info = info;
        SetCharaTex(info.charaTex);
        _charaTex.LoadTextureFromBundle("Trimmed_Whole", CharaPicture.Celebrating(info.charaID), Object);
        var (prev, now) = (info.prev!, info.now!);
        ShowValues(info, prev, now);
        ShowParts(info: true);
        _isNewQuest = info.newOpenedQuest is not null && _newQuestCharaList.Add(info.charaID);

        var (isLevel, isLimit) = (prev.lv != now.lv, prev.maxlv != now.maxlv);
        _nullBelt.Active = _nullLvUpLogo.Object.Active = isLevel || isLimit;
        _nullLimit.Active = isLevel && isLimit;
        if (isLevel || isLimit)
        {
            ShowEffect(_nullEffectPos);
            _nullLvUpLogo.Play(isLevel ? "Result_LogoLvUpCha00" : "Result_Logo_Genkaitoppa");
        }
        const int supporterLv = PartyManager._supporterReqLv;
        _isSupAbiOpened |= isLevel && prev.lv < supporterLv && now.lv >= supporterLv && PartyManager.IsSupporterSkillOpen(false);

        _state = eState.LevelUp;
        _showTouchIcon = true;
        AwaitTap();
    }

    /// <summary>Leaves only the picture and the belt, and asks for no tap any more.</summary>
    public void HideInfoPanel()
    {
        ShowParts();
        _nullLvUpLogo.Object.Active = false;
        _nullBelt.Active = true;
        _showTouchIcon = false;
        SequenceManager.ShowTouchPlease(false);
    }

    public void SetCharaTex(Texture? tex) => _charaTex.ShowNew(tex);

    protected override void OnTap()
    {
        switch (_state)
        {
            case eState.LevelUp when _isSupAbiOpened:
                SetSupAbiOpenEffect();
                break;
            case eState.SupAbiOpen when _supAbiEffect && !_supAbiEffect.IsEffecIn():
                _supAbiEffect.SkipInAnim();
                break;
            case eState.LevelUp or eState.SupAbiOpen:
                GoOn();
                break;
            case eState.NewQuest when FinishWith(eFirstDescID.LVUP_QUEST, USER_FLAGS.READ_LVUP_QUEST):
                _state = eState.Info;
                break;
        }
    }

    protected override void End() => _state = eState.Finish;

    void GoOn()
    {
        if (_isNewQuest)
            SetNewQuestEffect();
        else
            Finish();
    }

    void SetSupAbiOpenEffect()
    {
        _state = eState.SupAbiOpen;
        AwaitTap();
        ShowParts(supporter: true);
        _nullLvUpLogo.Object.Active = false;
        if (!_supAbiEffect)
            _supAbiEffect = PanelSupAbiEffect.Create(_nullSupporterEffect,
                AbilityWindow ?? (isAnchorOff ? PanelSupAbiEffect.Type.RightDialogAnchorOff : PanelSupAbiEffect.Type.RightDialogAnchorOn));
        if (!_supAbiEffect || DataManager.chara.get(_info!.charaID) is not { } chara || DataManager.superterAbility.get(chara.sup1) is not { } ability)
        {
            _nullSupporterEffect.Active = false;
            GoOn();
            return;
        }
        _supAbiEffect.InitSupAbiEffect(ability);
        _supAbiEffect.SetEffectIn();
        PlayJingle();
    }

    void SetNewQuestEffect()
    {
        _state = eState.NewQuest;
        AwaitTap();
        ShowParts(quest: true);
        _textNewQuest.Text = QuestText(_info!.newOpenedQuest!);
        _nullLvUpLogo.Object.Active = true;
        _nullLvUpLogo.Play("Result_Logo_Bonds");
        PlayJingle();
    }

    void ShowParts(bool info = false, bool supporter = false, bool quest = false)
    {
        (_nullInfoLvUp.Active, _nullSupporterEffect.Active, _nullInfoNewQuest.Active) = (info, supporter, quest);
        _nullLimit.Active = false;
    }
}
