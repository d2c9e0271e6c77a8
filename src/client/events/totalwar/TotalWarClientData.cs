namespace Veylorn;

/// <summary>What the client remembers of the total-war event.</summary>
[Unbuilt("all but the chosen target")]
public sealed partial class TotalWarClientData
{
    public int selected_target_id = -1;
}
