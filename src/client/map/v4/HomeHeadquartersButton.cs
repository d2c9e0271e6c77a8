/*
 * Shows whether the headquarters can be entered and how much waits there. Initialize reads the
 * open state once into IsButtonEnable, and the tint, lock, text, effect, badge and tap all follow
 * from it, so a later opening shows only after another Initialize. OnFrame keeps the badge's
 * number current in between.
 */
namespace Veylorn;

/// <summary>The door from the fourth home to the headquarters, with what waits there.</summary>
public sealed class HomeHeadquartersButton : Component
{
    const int MostShown = 99;

    static readonly Color Closed = new(0.46f, 0.46f, 0.46f);

    [Ui] Sprite _btnBase;
    [Ui] Label _text;
    [Ui] PanelNumCrc _badge;
    [Ui] SceneObject _textObject, _objLock, _objUniverseEffect, _nullDaily;

    /// <summary>
    /// Holds the count before any limit, so a step from 120 to 130 still counts as a change
    /// although MostShown is 99.
    /// </summary>
    int _badgeNum;

    public bool IsButtonEnable { get; private set; }

    public void Initialize()
    {
        IsButtonEnable = daHeadquarters.IsHeadquartersOpen();
        _btnBase.SetColorNoAlpha(IsButtonEnable ? Color.White : Closed);
        _objLock.Active = !IsButtonEnable;
        RefreshButtonInfo();
        if (DailyItemObject.CheckDailyItemEntitlement_Already())
            PanelV4Map.Create<DailyItemObject>("Home/Btn_Balloon_DailyItem_Small", _nullDaily).SetDailyItem();
    }

    protected override void OnFrame()
    {
        var number = IsButtonEnable ? DataManager.headquarters.GetBadgeNum() : 0;
        if (number == _badgeNum)
            return;
        // Reached only on a change: 0 to 3 switches the badge on, 3 to 0 switches it off.
        _badge.Object.Active = (_badgeNum = number) > 0;
        _badge.Initialize(number, MostShown);
    }

    void RefreshButtonInfo()
    {
        // A missing text becomes empty, so the length test below hides its object.
        _text.Text = DataManager.eventBadge.GetEvetBadgeText(EventBadgeData.BadgeNo.Headquarters, DataManager.getServerTime()) ?? "";
        _textObject.Active = IsButtonEnable && _text.Text.Length > 0;
        _objUniverseEffect.Active = IsButtonEnable && DataManager.v4QuestRoute.IsV4MainPrologueCleared() && DataManager.headquarters.IsGaugeMax;
    }

    void OnSelectHeadquarters()
    {
        if (!IsButtonEnable)
            return;
        Sfx.Play("SE_FIX");
        SequenceManager.ChangeSequence("Headquarters", TransitionType.FadeWait);
    }
}
