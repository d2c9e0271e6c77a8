using static Veylorn.PanelArcanaBox;

namespace Veylorn;

// What materials are worth to a character. The server counts the same way, in the same precision.
public sealed partial class PanelCompose
{
    /// <summary>Where each class of material begins; every star above the first adds one.</summary>
    enum AutoSelectPriority { OtherRarity_1 = 1, AllRarity_1 = 6, SameJobRarity_1 = 11 }

    const int GoldPerLevel = 100, ExpPerFedLevel = 1000;
    const float OtherJobShare = 0.8f;

    /// <param name="expUp">The campaign that runs for this base, if one does.</param>
    public static int GetAddExp(CardInfo baseCard, IEnumerable<SelectedArcana> selection, CharaExpUpInfo? expUp)
    {
        var sum = 0;
        foreach (var entry in selection)
        {
            var full = entry.arcana.cardInfo is { type: CardType.Chara } card
                ? ExpTableList._reinforce_exp_base[card.rarity - 1] + (card.lv - 1) * ExpPerFedLevel
                : entry.arcana.itemInfo?.cReinParam?.exp ?? 0;
            sum += (Fit(entry.arcana.JobType, baseCard.JobType) > 0 ? full : (int)(full * OtherJobShare)) * (int)entry.selectedNum;
        }
        return expUp is null ? sum : (int)(expUp.exp_rate * sum);
    }

    public static long CalcNeedMoney(CardInfo? baseCard, IEnumerable<SelectedArcana> selection) => (baseCard?.lv ?? 0) * GetResourceNum(selection) * GoldPerLevel;

    /// <summary>Takes the best materials until one more would reach the cap, and for that last one the smallest that is as fitting.</summary>
    public static List<SelectedArcana> AutoSetResourceList(CardInfo baseCard, IEnumerable<ArcanaItem> candidates, CharaExpUpInfo? expUp)
    {
        var (job, list) = (baseCard.JobType, new List<SelectedArcana>());
        SelectedArcana? finisher = null;
        foreach (var item in GetComposeAutoSelectList(job, candidates))
            if (!Take(item))
                break;
        finisher?.selectedNum += 1;
        return list.FindAll(entry => entry.selectedNum > 0);

        // False when the search is over.
        bool Take(ArcanaItem item)
        {
            var entry = new SelectedArcana(new(item), 0);
            list.Add(entry);
            while (entry.selectedNum < item.itemNum)
            {
                entry.selectedNum++;
                var reachesCap = IsComposeLevelMax(baseCard, list, expUp);
                if (reachesCap || finisher is not null)
                {
                    entry.selectedNum--;
                    if (!reachesCap || finisher is not null && Fit(item.JobType, job) < Fit(finisher.arcana.JobType, job))
                        return false;
                    finisher = entry;
                    return true;
                }
                if (GetResourceNum(list) >= ComposeItemMax)
                    return false;
            }
            return true;
        }
    }

    static bool IsComposeLevelMax(CardInfo baseCard, List<SelectedArcana> selection, CharaExpUpInfo? expUp) =>
        GrowthPreview.After(baseCard, GetAddExp(baseCard, selection, expUp)).Level >= baseCard.maxlv_now;

    static IEnumerable<ArcanaItem> GetComposeAutoSelectList(JOB_TYPE job, IEnumerable<ArcanaItem> candidates) =>
        candidates.OrderByDescending(item => getAutoSelectPriority(job, item));

    static AutoSelectPriority getAutoSelectPriority(JOB_TYPE job, ArcanaItem item) => item.GetRarity()
        + (item.JobType == job ? AutoSelectPriority.SameJobRarity_1
            : item.JobType == JOB_TYPE.ALMIGHTY ? AutoSelectPriority.AllRarity_1
            : AutoSelectPriority.OtherRarity_1);

    static int ResourceSort(ArcanaItem a, ArcanaItem b, JOB_TYPE job) =>
        (-Fit(a.JobType, job), a.JobType).CompareTo((-Fit(b.JobType, job), b.JobType)) is not 0 and var order ? order : ArcanaItemAccessor.CompareRarityDscending(a, b);

    /// <summary>2 for the base's own job, 1 for every job, 0 for another.</summary>
    static int Fit(JOB_TYPE material, JOB_TYPE job) => material == job ? 2 : material == JOB_TYPE.ALMIGHTY ? 1 : 0;
}
