/*
 * Draws one rule, or a story's number, by switching on one of seven blocks and filling its label
 * or sprites. For a rule, the owner calls the setter of its category and then SetLimitStyleSprite,
 * which picks the small plate that says how the rule applies; a story's number hides these plates.
 * PlayTweenIn and PlayTweenOut share Play, and the owner watches IsPlayTween to learn when a tween
 * has ended.
 */
namespace Veylorn;

/// <summary>One rule on the badge of a quest, or the number of its story.</summary>
public sealed class LimitedIconPart : Component
{
    const int JobCount = 5;

    [Ui] ScaleTween _tweenScale;
    [Ui] SceneObject _costRegulation, _rareRegulation, _jobRegulation, _nullLimitCharaCost, _nullLimitHome, _nullNewGeneration;
    [Ui] SceneObject _jobCategory1, _jobCategory2, _compare, _nullBuildup, _buildupJob, _buildupHome, _buildupNewGeneration, _limitedNewGeneration;
    [Ui] Label _limitPartyCostLabel, _limitCharaCostLabel, _limitHomeLabel, _storyNumber;
    [Ui] Sprite _rare, _limitedCompare, _jobCat1First, _jobCat2First, _jobCat2Second;

    public int IconNo { get; private set; }
    public bool IsPlayTween { get; private set; }

    public void Initialize(SceneObject owner, int iconNo) => (IconNo, IsPlayTween) = (iconNo, false);

    public void SetLimitedTotalCost(LimitBattleData rule) => Show(_costRegulation, _limitPartyCostLabel, $"{rule.param?.border}");
    public void SetLimitedCharacterCost(LimitBattleData rule) => Show(_nullLimitCharaCost, _limitCharaCostLabel, $"{rule.param?.border}");
    /// <summary>
    /// A boost reuses the picture of the limit. The plate from SetLimitStyleSprite tells the two
    /// apart.
    /// </summary>
    public void SetBuildupJob(LimitBattleData rule) => SetLimitedJob(rule);
    public void SetBuildupHome(LimitBattleData rule) => SetLimitedHome(rule);
    public void SetLimitedNewGeneration() => ShowNewGeneration(isLimit: true);
    public void SetBuildupNewGeneration(LimitBattleData rule) => ShowNewGeneration(isLimit: false);

    /// <summary>
    /// Takes two homes at most, one name to a line. A 0 in second place means no second home, so
    /// [3, 0] gives one name; the first id is looked up whatever it is.
    /// </summary>
    public void SetLimitedHome(LimitBattleData rule) =>
        Show(_nullLimitHome, _limitHomeLabel, string.Join("\n", (rule.param?.home ?? []).Take(2).Where((id, i) => i == 0 || id != 0).Select(id => DataManager.home.find(id)?.name)));

    public void SetLimitedRarity(LimitBattleData rule)
    {
        Show(_rareRegulation);
        _rare.SpriteName = $"QI_Logo_rareLevel0{rule.param?.rarity}";
    }

    /// <summary>Of three or four jobs it shows those that are left out.</summary>
    public void SetLimitedJob(LimitBattleData rule)
    {
        Show(_jobRegulation);
        var allowed = rule.param?.enable_jobs ?? [];
        // Jobs run from 0 to 4. An allowed [0, 1, 2] turns into [3, 4], and all five leave
        // nothing, so both categories stay off. SetLimitStyleSprite tests for the same 3 or 4 jobs
        // to choose "Fuka"; change both together.
        int[] jobs = allowed.Length <= 2 ? allowed : [.. Enumerable.Range(0, JobCount).Except(allowed)];
        (_jobCategory1.Active, _jobCategory2.Active) = (jobs.Length == 1, jobs.Length == 2);
        Sprite[] icons = jobs.Length == 1 ? [_jobCat1First] : [_jobCat2First, _jobCat2Second];
        foreach (var (icon, job) in icons.Zip(jobs))
            icon.SpriteName = $"Main_Icon_Type_S_0{job + 1}";
    }

    public void SetLimitStyleSprite(LimitBattleData rule)
    {
        // The order of the arms matters: home wins over any comparison, cost gets "IkaGentei" even
        // without one, and the job arm must precede the general "only". The range arm relies on
        // the order of the enum. A rule without param counts as "only".
        var logo = (rule.category, rule.param?.compare ?? LimitParamType.only) switch
        {
            (LimitBattleType.home, _) => "Shozoku",
            ( >= LimitBattleType.newgeneration and < LimitBattleType.MAX, _) => null,
            (LimitBattleType.cost, _) or (_, LimitParamType.under) => "IkaGentei",
            (_, LimitParamType.over) => "IjyouGentei",
            (LimitBattleType.job, LimitParamType.only) when rule.param?.enable_jobs?.Length is 3 or 4 => "Fuka",
            (_, LimitParamType.only) => "Gentei",
            _ => null,
        };
        (_buildupJob.Active, _buildupHome.Active) = (rule.category == LimitBattleType.up_job, rule.category == LimitBattleType.up_home);
        (_compare.Active, _nullBuildup.Active) = (logo is not null, _buildupJob.Active || _buildupHome.Active);
        if (logo is not null)
            _limitedCompare.SpriteName = $"QI_Logo_{logo}01";
    }

    public void SetStoryNo(string storyNo)
    {
        Show(_storyNumber.Object, _storyNumber, storyNo);
        _nullBuildup.Active = _compare.Active = false;
    }

    public void PlayTweenIn(bool skip) => Play(TweenDirection.Forward, skip);
    public void PlayTweenOut(bool skip) => Play(TweenDirection.Reverse, skip);

    /// <summary>
    /// Until this runs, IsPlayTween stays true, Play ignores calls without skip, and the badge does
    /// not turn to its next part.
    /// </summary>
    void FinishTween() => IsPlayTween = false;

    void Play(TweenDirection direction, bool skip)
    {
        if (IsPlayTween && !skip)
            return;
        var isIn = direction == TweenDirection.Forward;
        // Skipping jumps to the final pose, playing starts from the opposite one. In with skip
        // rests at the end and in without skip at the start; out is the reverse.
        _tweenScale.Rest(atEnd: skip == isIn);
        IsPlayTween = !skip;
        if (!skip)
            _tweenScale.Play(direction);
    }

    void ShowNewGeneration(bool isLimit)
    {
        Show(_nullNewGeneration);
        (_limitedNewGeneration.Active, _buildupNewGeneration.Active) = (isLimit, !isLimit);
    }

    void Show(SceneObject shown, Label? label = null, string text = "")
    {
        // A new block has to be added to this list, or it would stay visible beside the others.
        foreach (var block in new[] { _costRegulation, _rareRegulation, _jobRegulation, _nullLimitCharaCost, _nullLimitHome, _nullNewGeneration, _storyNumber.Object })
            block.Active = block == shown;
        label?.Text = text;
    }
}
