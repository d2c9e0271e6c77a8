/*
 * Shows the headquarters' rank on one of several labels, chosen by grade, and beside it the reward
 * of the next rank. UpdateRankDisplay refreshes both and has to be called again when the rank or
 * NextRankReward changes, as nothing here watches them. A touch on the info button opens a help
 * page, which counts as an open window until it is gone.
 */
namespace Veylorn;

/// <summary>The headquarters' rank in the colour of its grade, and what the next one brings.</summary>
public sealed class HeadquartersRankInfo : Component
{
    /// <summary>The first rank beyond each grade.</summary>
    static readonly int[] RankGradeTabel = [30, 50, 100, 200, 500, 999, int.MaxValue];

    /// <summary>
    /// Shared by all instances and set from outside. Null, or an entry without a reward, hides the
    /// reward's row.
    /// </summary>
    public static HeadquartersHome.RankupReward? NextRankReward;

    [Ui] Label[] _rankLevelLabels;
    [Ui] Label _nextRankRewardNumLabel;
    [Ui] SceneObject _nullNextRankReward;
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] Button _baseButton;
    [Ui] CardResourceManager _cardResourceManager;

    PanelWebDialog? _webDialog;

    /// <summary>Shows the rank on the label of its grade; false when none has it.</summary>
    public static bool DecideRankGradeLabel(Label[] labels)
    {
        var rank = DataManager.headquarters.home.Rank;
        // Each border belongs to the next grade: rank 29 gives index 0, rank 30 gives 1 and rank
        // 999 gives 6.
        var grade = Array.FindIndex(RankGradeTabel, border => rank < border);
        // Every label gets the text, but just the one at the grade's index is active. With fewer
        // labels than grades a high rank may light none, and the method returns false.
        foreach (var (at, label) in labels.Index())
            (label.Object.Active, label.Text) = (at == grade, $"{rank:N0}");
        return grade >= 0 && grade < labels.Length;
    }

    public bool IsDisplayWindow() => _webDialog;
    public void SetEnable(bool enable) => _baseButton.IsEnabled = enable;

    public void UpdateRankDisplay()
    {
        DecideRankGradeLabel(_rankLevelLabels);
        UpdateNextRankRewardDisplay();
    }

    void UpdateNextRankRewardDisplay()
    {
        _nullNextRankReward.Active = NextRankReward?.reward is not null;
        if (NextRankReward?.reward is not { } reward)
            return;
        _commonItemIcon.Initialize((TreasureKind)reward.type, reward.id, _cardResourceManager, _cardResourceManager.GetDummyIconTex(), forceAssignIconName: false);
        _nextRankRewardNumLabel.Text = $"×{reward.val:N0}";
    }

    void OnTouchInfo()
    {
        // While the page is open further touches do nothing.
        if (!_webDialog)
            _webDialog = this.OpenHelp("help/about_interior_rank.html", closed: DataManager.session.setNewsShown);
    }
}
