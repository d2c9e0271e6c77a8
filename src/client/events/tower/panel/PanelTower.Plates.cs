using static Veylorn.daTower;

namespace Veylorn;

// The plates around the column of floors, and how they slide.
public sealed partial class PanelTower
{
    [Ui] TowerTitlePlate _titlePlate;
    [Ui] Label _termLabel;
    [Ui] TowerStatusInfo _statusInfo;
    [Ui] TowerHelpButton _helpButton;
    [Ui] TowerRecordInfo _recordInfo;
    [Ui] TowerPointInfo _pointInfo;
    [Ui] TowerRuleInfo _ruleInfo;
    [Ui] TowerVeySkillLv _veySkillLv;
    [Ui] TowerSwitchButton _switchButton;
    [Ui] TowerBottomMenu _bottomMenu;
    [Ui] Tween _tweenRecordInfo, _tweenPointInfo, _tweenVeySkillLv, _tweenChallenge, _tweenSwitchButton;

    void CreatePlates()
    {
        var isHard = _towerType == TowerType.Hard;
        this.SetTypeColors(_towerType);
        SetExitButtonLabel();
        _titlePlate.SetTitle(_towerType);
        _termLabel.Text = _towerMaster.GetTermString();
        _statusInfo.Initialize(TimerEndUpdate);
        _helpButton.Initialize(OnTapStrategy);
        _bottomMenu.Initialize(Object);
        _challengeList.Initialize(_towerMaster, _towerType, _resourceManager, CallChallenge, CallSkipCheck);
        _switchButton.Initialize(SwitchTower);
        (_pointInfo.Object.Active, _ruleInfo.Object.Active) = (!isHard, isHard);
        _ruleInfo.SetRule(_towerMaster.GetTowerRule(_towerType));
        UpdatePlates();
        Array.ForEach([_tweenRecordInfo, _tweenPointInfo, _tweenVeySkillLv, _tweenChallenge, _tweenSwitchButton], tween => tween.Rest(atEnd: false));
    }

    void UpdatePlates()
    {
        _recordInfo.Initialize(Progress, _towerType);
        _pointInfo.Initialize(_resourceManager, _towerMaster, Progress.point);
        _veySkillLv.Initialize(TapVeySkill, Player.veylorn_power);
        // A hard tower that the last battle has opened gets its button in that presentation.
        _switchButton.ShowButton(Progress.IsReleasedTowerType(TowerType.Hard) && !IsTowerExReleasing() ? _towerType : null);
    }

    void SetExitButtonLabel()
    {
        var client = DataManager.clientData;
        var isThirdMap = SequenceManager.GetPrefsSequenceMap(0) == 1 && client.goTouhaArea == 0;
        var leadsHome = client.lastAreaID == PanelV3Map.TOWER_AREA_ID || (isThirdMap ? client.lastAreaID : SeqMap._currentAreaID) == -1;
        _exitButtonLabel.Text = leadsHome ? "首頁" : "地圖";
    }

    void PlayTweens(bool forward)
    {
        SlidePlates(forward);
        _tweenChallenge.Play(forward ? TweenDirection.Forward : TweenDirection.Reverse);
    }

    void SlidePlates(bool forward)
    {
        foreach (var tween in (ReadOnlySpan<Tween>)[_tweenRecordInfo, _tweenPointInfo, _tweenVeySkillLv, _tweenSwitchButton])
            tween.Play(forward ? TweenDirection.Forward : TweenDirection.Reverse);
    }

    void UpdateOpenTowerDisp()
    {
        var isOpen = IsSeasonCurrent && Store.IsOpen();
        UpdateStatusInfo(isOpen);
        _challengeList.UpdateQuestsButton(isOpen);
        _bottomMenu.UpdateDisp();
    }

    void UpdateStatusInfo(bool isOpen) =>
        _statusInfo.Reset(isOpen ? TowerStatusInfo.Status.Open : TowerStatusInfo.Status.Close, isOpen ? Math.Min(_towerMaster.end, Store.GetCloseTime(Now)) : 0);

    void TimerEndUpdate()
    {
        if (IsStateWait())
            UpdateOpenTowerDisp();
    }
}
