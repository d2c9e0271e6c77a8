namespace Veylorn;

/// <summary>A growth screen whose base gains experience, of which a campaign may give more.</summary>
public abstract class CharaGrowthScreen : GrowthScreen
{
    [Ui] protected ComposeCharaBase _selectBase;

    /// <summary>The campaign that counts for the base. One that begins while the base stands here counts from the next choice on.</summary>
    protected CharaExpUpInfo? _expUp;

    protected override CardInfo? BaseCard => _selectBase.GetBaseCardInfo();
    protected int AddExp => BaseCard is { } card ? PanelCompose.GetAddExp(card, Selection, _expUp) : 0;

    protected void ShowBase(CardInfo? card, CardListItem.CardListDispType dispType)
    {
        _selectBase.Initialize(Object, _partyManager, _cardResourceManager);
        _selectBase.SetCharacter(card, dispType);
        _expUp = null;
    }

    protected void UpdateCharaRifRate(int limitBreaks)
    {
        if (BaseCard is not { } card)
            return;
        NoticeExpUp();
        var (level, rate) = Selection.Count > 0 ? GrowthPreview.After(card, AddExp, limitBreaks) : (card.lv, 0);
        _selectBase.SetUpdateExpInfo(rate, level - card.lv, limitBreaks);
    }

    /// <summary>Before each choice. That a campaign has ended is <see cref="HasExpUpEnded"/>'s to tell.</summary>
    protected void NoticeExpUp()
    {
        if (_selectBase.BaseCardItem is { } cell && cell.IsExpUpChara())
            _expUp ??= DataManager.gameinfo.expup;
    }

    /// <summary>True once: the player is told, and then sees what he gets without it.</summary>
    protected bool HasExpUpEnded()
    {
        var now = DataManager.getServerTime();
        if (_expUp is null || (_expUp.start < 1 || _expUp.start <= now) && (_expUp.end < 1 || now <= _expUp.end))
            return false;
        _expUp = null;
        _selectBase.BaseCardItem?.SetExpUpTag(false);
        return true;
    }

    protected override void OnBaseSeen() => _selectBase.SetCardTexture();
    protected override void WeaponChanged(CardInfo card) => _selectBase.ResetEventAbility();

    void ChangeBaseCharacter() => OnTouchBaseSelect();
}
