/*
 * Builds a row of boards, keeps one in view and leads from a paper to the choice of a helper.
 * Initialize makes the boards and returns to the one last seen, whose index FlickList saves. A
 * tapped paper comes back through ExecutePaperItem, which opens the details and holds
 * _disableInput until they answer. A yes goes on to HelperSelect with the target's id, a no
 * returns to the boards, and the back key leads to the menu.
 */
namespace Veylorn;

/// <summary>The boards of an accepted request, one for each difficulty, of which one is in view.</summary>
public sealed class PanelTotalWarTargetSelect : Component
{
    const string IndexKey = "TotalWarTargetSelect";
    const string _rareMessage = "敵人的氛圍似乎不太一樣。\n說不定可以獲得特殊的報酬呢。";

    static readonly string[] _difficultyMessage =
    [
        "對你們來說，或許是太過簡單的對象。\n似乎可以獲得少量報酬。",
        "這還不是義勇軍的對手吧？\n我覺得可以期待一定程度的報酬哦。",
        "敵人或許有點難纏。\n可以獲得很好的報酬吧。",
        "似乎是很強的敵人呢。\n相對地，我想報酬也會非常棒哦。",
        "似乎是非常強大的敵方部隊。\n報酬雖然很好，不過不要太勉強哦。",
    ];

    [Ui] Grid _grid;
    [Ui] SceneObject _nullTotalWarTargetDetail, _nullMessage, _arrowLeft, _arrowRight;
    [Ui] Label _labelDifficultyMessage;
    [Ui] BoardFlick _flick;

    readonly List<TotalWarTargetBoardItem> _targetBoardItems = [];
    PanelTotalWar _parent;
    SpringPanel? _springPanel;
    int _curIndex;
    bool _disableInput, _isBoardIn;

    static bool IsRare => DataManager.totalwar.data?.GetContinuousStatus() == TotalWarData.ContinuousStatus.Chance;

    public void Initialize(PanelTotalWar parent)
    {
        _parent = parent;
        // The number of messages limits the boards, so _curIndex finds its text in
        // updateDifficulty. Without target data there are no boards.
        foreach (var (index, group) in (DataManager.totalwar.targetdata?.targetInfo ?? []).Take(_difficultyMessage.Length).Index())
        {
            var board = PanelTotalWar.Create<TotalWarTargetBoardItem>("TotalWarTargetBoardItem", _grid.Object);
            board.Object.Name = $"{index:D3}_TotalWarTargetBoardItem";
            // OfType drops null targets, and a null group becomes an empty board, which keeps the
            // later boards at their difficulty's index.
            board.Initialize(this, [.. (group ?? []).OfType<TotalWarTargetInfo>()], index, IsRare);
            _targetBoardItems.Add(board);
        }
        _grid.Reposition();
        // The saved index may lie beyond today's boards: 4 with three boards becomes 2. The inner
        // Max keeps the upper bound at 0 when there are none, since Math.Clamp throws if it falls
        // below the lower one.
        _curIndex = Math.Clamp(LocalSettings.GetInt(IndexKey), 0, Math.Max(_targetBoardItems.Count - 1, 0));
        _grid.Object.LocalX = -_grid.CellWidth * _curIndex;
        updateArrow();
        _flick.Flicked = FlickList;
        _nullMessage.SetParent(parent.MessageWindow);
        Sfx.Play("SE_IRAI_APPEAR");
    }

    public void updateDifficulty() => _labelDifficultyMessage.Text = IsRare ? _rareMessage : _difficultyMessage[_curIndex];

    public void ShowTreasureDialog() => _parent.ShowTreasureDialog();

    public void ExecutePaperItem(TotalWarTargetInfo target, TotalWarTargetInfo[] group)
    {
        if (_parent.IsMessagePlay || _springPanel is { Enabled: true })
            return;
        _parent.ShowTips(PanelTotalWar.TipsType.Detail);
        _parent.CloseMessage(reopen: null);
        _disableInput = true;
        var details = PanelTotalWar.Create<PanelTotalWarTargetDetailList>("Panel_TotalWarTargetDetailList", _nullTotalWarTargetDetail);
        details.Initialize(_parent, group, target);
        details.BringIn(goes =>
        {
            details.Dismiss(true);
            _parent.CloseMessage(updateDifficulty);
            _disableInput = false;
            // The id comes from the details and not from the tapped target, because the player may
            // have turned to another page.
            if (goes)
                _parent.ChangeSequence(PanelTotalWar.SequenceType.HelperSelect, details.GetInfo().target_id);
        });
    }

    protected override void OnFrame()
    {
        if (_parent && !_disableInput && !_parent.IsCommonDialog && SequenceManager.PollBackButton(this))
            OnClickBack();
    }

    /// <summary>
    /// Initialize moved this node under the parent's message window, so it has to be destroyed
    /// separately from this object.
    /// </summary>
    protected override void OnDestroy() => _nullMessage.Destroy();

    void OnBoardIn() => _isBoardIn = true;
    void OnTapLeft() => FlickList(-1);
    void OnTapRight() => FlickList(1);

    void updateArrow() => (_arrowLeft.Active, _arrowRight.Active) = (_curIndex > 0, _curIndex < _targetBoardItems.Count - 1);

    void FlickList(int step)
    {
        // An index before the first or after the last board yields null, so this row stops at its
        // ends, unlike the ring of detail pages. Until OnBoardIn has run, steps are ignored too.
        if (!_isBoardIn || _disableInput || _parent.IsCommonDialog || _targetBoardItems.ElementAtOrDefault(_curIndex + step) is null)
            return;
        _curIndex += step;
        _springPanel = SpringPanel.Begin(_grid.Object, _grid.Object.LocalPosition with { X = -_grid.CellWidth * _curIndex });
        updateArrow();
        LocalSettings.Set(IndexKey, _curIndex);
        LocalSettings.Save();
        _parent.CloseMessage(updateDifficulty);
        Sfx.Play("SE_IRAI_SLIDE");
    }

    void OnClickBack()
    {
        if (_parent.IsMessagePlay)
            return;
        Sfx.Play("SE_TOUCH");
        // Stays set, so OnFrame polls no further back key while the sequence changes.
        _disableInput = true;
        _parent.ChangeSequence(PanelTotalWar.SequenceType.Menu, 0);
    }
}
