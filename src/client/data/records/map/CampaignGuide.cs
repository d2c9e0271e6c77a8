namespace Veylorn;

/// <summary>What a lottery campaign says when the player has reached it.</summary>
public sealed class CampaignGuide
{
    public string text = "";
}
