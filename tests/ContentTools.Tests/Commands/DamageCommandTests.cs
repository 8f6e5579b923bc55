/*
 * Saves a small content first, then expects the damage command to end with Success on its folder.
 */
using Vantor.Tests;

namespace Vantor.ContentTools.Tests;

public class DamageCommandTests
{
    [Fact]
    public void Damaged_content_files_load_or_are_refused()
    {
        using var content = new SmallContent();
        content.Save();

        Assert.Equal(CommandLine.Success, new DamageCommand().Run([content.Folder, "800"]));
    }
}
