using System.Numerics;

namespace Veylorn;

/// <summary>The wheels' prizes of a town's quests, a page for each. Three pages go round in a ring.</summary>
public sealed class PanelCasinoReward : DialogBase
{
    const int _listNum = 3, _defaultCurrent = 1;
    const float _slideTime = 0.2f;

    [Ui] Grid _gridPartyItems;
    [Ui] PositionTween _slide;
    [Ui] SceneObject _arrowLeft, _arrowRight;

    /// <summary>From left to right.</summary>
    readonly List<CasinoRewardSelItem> _casinoRewardSelItems = [];
    readonly CasinoFlick _flick;
    QuestDigest[] _questAll = [];
    Action? _closeCallback;
    int _curListIdx;

    public PanelCasinoReward() => _flick = new(hit => _questAll.Length > 1 && hit.Name == "InfoPanel", OnFlick);

    /// <summary>The heaviest first; then, as they come, those without a weight or with one that is taken.</summary>
    public static QuestDigest[] InOrder(QuestDigest[] quests)
    {
        var weighted = quests.Where(quest => quest.sort >= 1).DistinctBy(quest => quest.sort).OrderByDescending(quest => quest.sort).ToList();
        return [.. weighted, .. quests.Except(weighted)];
    }

    public void Initialize(QuestDigest[] selectedQuest, Action closeCallback)
    {
        (_questAll, _closeCallback) = (InOrder(selectedQuest), closeCallback);
        for (var slot = 0; slot < _listNum; slot++)
        {
            var page = CasinoRewardSelItem.Create(_gridPartyItems.Object);
            page.Object.Name = $"CaginoRewardItem_{slot}";
            page.Initialize(closeCallback);
            _casinoRewardSelItems.Add(page);
        }
        _arrowLeft.Active = _arrowRight.Active = _questAll.Length > 1;
        FillPages();
    }

    public void Dismiss() => Dismiss(true);

    protected override void OnEnable() => _flick.Listen(this);

    protected override bool TakesBackKey => !_destroyOnDismiss;
    protected override void OnBackKey() => _closeCallback?.Invoke();

    void OnTapArrow(SceneObject arrow)
    {
        Sfx.Play("SE_TOUCH");
        FlickRewardList(arrow.Name == "Arrow_R" ? -1 : 1);
    }

    bool OnFlick(string area, Vector2 way)
    {
        if (MathF.Abs(way.X) <= CasinoFlick.LeastPixels)
            return false;
        FlickRewardList((int)way.X);
        return true;
    }

    // The pages take their new quests at once, and the whole ring slides in from where those were.
    void FlickRewardList(int direction)
    {
        var step = direction < 1 ? 1 : -1;
        _curListIdx += step;
        FillPages();
        (_slide.From, _slide.Duration) = (new(step * _gridPartyItems.CellWidth, 0, 0), _slideTime);
        _slide.Restart();
    }

    void FillPages()
    {
        var count = _questAll.Length;
        foreach (var (slot, page) in _casinoRewardSelItems.Index())
            page.ChangeRewardData(count == 0 ? null : _questAll[((_curListIdx + slot - _defaultCurrent) % count + count) % count]);
        _gridPartyItems.Reposition();
    }
}
