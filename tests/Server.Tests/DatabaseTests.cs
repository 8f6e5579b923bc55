using System.Threading.Tasks;

namespace Vantor.Server.Tests;

public sealed class DatabaseTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("players #1 100%25-").FullName; // signs that a URI has to escape

    public DatabaseTests()
    {
        using var database = new Database(Players);
        var uid = new Accounts(database).FindOrAdd("me");
        foreach (var amount in new[] { "10", "20" })
            Keep(database, uid, amount);
    }

    private string Players => Path.Combine(folder, "players.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("amount20", "amount2x")]
    [InlineData("amount20", "amount30")]
    [InlineData("amount20", "amoumt20")]
    [InlineData("sqlite_sequence(name,seq)", "sqlite_sequence(name seq)")]
    [InlineData("deviceme", "devicewe")]
    [InlineData("key TEXT, value", "key TEXT, valve")]
    [InlineData("format 3\0\x10\0\x01", "format 3\0\x10\0\x03")]
    public void One_changed_byte_is_noticed_and_the_copy_takes_over(string sound, string damaged)
    {
        var bytes = System.Text.Encoding.Latin1;
        File.WriteAllBytes(
            Players,
            bytes.GetBytes(bytes.GetString(File.ReadAllBytes(Players)).Replace(sound, damaged, StringComparison.Ordinal))
        );

        Assert.Equal((SaveRecovery.BackToCopy, "20"), Open());
        Assert.Equal((SaveRecovery.None, "20"), Open());
    }

    [Fact]
    public void The_file_alone_holds_what_a_killed_server_has_kept_and_can_take_the_place_of_another_killed_one()
    {
        var (other, moved) = (Path.Combine(folder, "other.db"), Path.Combine(folder, "moved.db"));
        using (var database = new Database(Players))
        using (new Database(other))
        {
            Keep(database, 1, "30");
            File.Copy(Players, moved);
            foreach (var left in Directory.GetFiles(folder, "other.db-*"))
                File.Copy(left, left.Replace(other, moved, StringComparison.Ordinal));
        }

        Assert.Equal((SaveRecovery.None, "30"), Open(moved));
    }

    [Fact]
    public void A_missing_database_comes_back_from_its_copy_but_not_from_a_damaged_one()
    {
        File.Delete(Players);
        Assert.Equal((SaveRecovery.BackToCopy, "20"), Open());

        File.Delete(Players);
        File.WriteAllText($"{Players}.copy", "no database");
        Assert.Equal((SaveRecovery.NewGame, null), Open());
    }

    [Fact]
    public void A_read_that_fails_once_never_brings_the_copy_back()
    {
        if (!OperatingSystem.IsLinux())
            return; // ReadFault knows no other system's calls

        var copy = File.ReadAllBytes($"{Players}.copy");
        using (var database = new Database(Players))
            Keep(database, 1, "30");

        var failed = 0;
        for (var hasFailed = true; hasFailed; failed++)
        {
            File.WriteAllBytes($"{Players}.copy", copy);
            using (var fault = new ReadFault(failed + 1))
            {
                if (Record.Exception(() => new Database(Players).Dispose()) is { } problem)
                    Assert.Contains("Start again", Assert.IsType<IOException>(problem).Message, StringComparison.Ordinal);
                hasFailed = fault.HasHappened;
            }

            Assert.Equal((SaveRecovery.None, "30"), Open());
        }

        Assert.True(failed > 20);
    }

    [Fact]
    public void A_copy_that_is_made_while_players_save_holds_whole_saves_only()
    {
        using var database = new Database(Players);
        database.Write(connection => connection.Execute("CREATE TABLE filler AS SELECT hex(zeroblob(9000000))"));
        var saves = 0;
        for (var copying = Task.Run(database.Copy); !copying.IsCompleted; saves++)
            database.Write(connection =>
                connection.Execute("UPDATE records SET value = $1; UPDATE accounts SET id = $1", $"save {saves}")
            );

        using var copy = SqliteCommands.Open($"{Players}.copy");
        Assert.True(Checksums.AreRight(copy));
        Assert.Contains("save", (string)copy.Find("SELECT value FROM records")!, StringComparison.Ordinal);
        Assert.Equal(copy.Find("SELECT value FROM records"), copy.Find("SELECT id FROM accounts"));
        Assert.True(saves > 5);
    }

    [Fact]
    public void Copies_of_the_last_days_are_kept_and_one_can_take_the_place_of_the_players()
    {
        using (var database = new Database(Players))
        {
            for (var day = 10; day > 0; day--)
            {
                Keep(database, 1, $"from {day} days ago");
                Keep(database, 2, "of somebody who leaves");
                database.Copy();
                File.SetLastWriteTimeUtc($"{Players}.copy", DateTime.UtcNow.AddDays(-day));
                database.Erase(2);
            }

            database.FreeSpace = () => 100_000_000;
            database.Copy();
            Assert.Equal(DateTime.UtcNow.AddDays(-1).Date, File.GetLastWriteTimeUtc($"{Players}.copy").Date);
        }

        Assert.Equal(7, Directory.GetFiles(folder, "*.copy*").Length);
        File.Delete(Players);
        File.Move($"{Players}.copy-{DateTime.UtcNow.AddDays(-4):yyyy-MM-dd}", $"{Players}.copy", overwrite: true);
        Assert.Equal((SaveRecovery.BackToCopy, "from 4 days ago"), Open());
    }

    [Fact]
    public void A_server_that_was_killed_while_it_copied_still_has_the_copy_of_the_day_before()
    {
        File.WriteAllText($"{Players}.copy.new", "half a copy");
        File.Move($"{Players}.copy", $"{Players}.copy-2030-01-01");
        File.WriteAllText(Players, "damaged");
        Assert.Equal((SaveRecovery.BackToCopy, "20"), Open());
    }

    [Fact]
    public void Servers_that_start_and_end_at_once_leave_a_sound_copy()
    {
        using (var database = new Database(Players))
            database.Write(connection => connection.Execute("CREATE TABLE filler AS SELECT hex(zeroblob(9000000))"));
        for (var round = 0; round < 10; round++)
        {
            Parallel.For(0, 3, _ => new DatabaseCopy(Players, keepsOlder: true).Refresh());
            using var copy = SqliteCommands.Open($"{Players}.copy");
            Assert.Equal("20", copy.Find("SELECT value FROM records"));
            Assert.Equal("ok", copy.Find("PRAGMA integrity_check(1)"));
        }
    }

    [Fact]
    public void A_database_from_before_the_checksums_is_taken_as_it_is()
    {
        using (var old = SqliteCommands.Open(Players))
            old.Execute("DROP TABLE checksums; CREATE TABLE events (event TEXT); UPDATE records SET value = '21'");

        Assert.Equal((SaveRecovery.None, "21"), Open());
        Assert.Equal((SaveRecovery.None, "21"), Open());
    }

    [Fact]
    public void New_players_are_kept_away_from_the_program_and_those_beside_it_stay_there()
    {
        var (home, program) = (Path.Combine(folder, "home"), Directory.CreateDirectory(Path.Combine(folder, "program")).FullName);
        File.WriteAllText(Path.Combine(program, "players.db.damaged"), ""); // left behind when the players were moved
        using (var database = new Database(PlayersFile.Find(home, program)))
            Assert.Single(Directory.GetFiles(program));

        File.Delete(Players); // its copy takes over
        Assert.Equal((SaveRecovery.BackToCopy, "20"), Open(PlayersFile.Find(home, folder)));
    }

    [Fact]
    public void A_second_server_with_the_same_players_says_what_is_wrong()
    {
        using (new Database(Players))
            Assert.Contains("Another server", Assert.Throws<IOException>(() => new Database(Players)).Message);

        Assert.Equal((SaveRecovery.None, "20"), Open());
    }

    [Fact]
    public void A_full_disk_is_named_and_saving_goes_on_when_there_is_room()
    {
        var large = new string('1', 100_000);
        using (var database = new Database(Players))
        {
            database.Read(connection => connection.Find("PRAGMA max_page_count = 1"));
            Assert.Equal(BackendErrorTexts.DiskFull, Assert.Throws<RefusedException>(() => Keep(database, 1, large)).Message);

            database.Read(connection => connection.Find("PRAGMA max_page_count = 1000"));
            Keep(database, 1, large);
        }

        Assert.Equal((SaveRecovery.None, large), Open());
    }

    [Fact]
    public void After_an_update_and_a_deletion_the_owner_can_go_back_to_the_copy_of_an_older_server()
    {
        using (var old = SqliteCommands.Open(Players)) // older servers kept reports there, without a sum
            old.Execute("CREATE TABLE events (number INTEGER PRIMARY KEY, event TEXT)");
        using (var database = new Database(Players))
        {
            database.Erase(2); // somebody else
            File.Copy($"{Players}.copy", $"{Players}.copy-2020-01-01");
        }

        File.Delete(Players);
        File.Move($"{Players}.copy-2020-01-01", $"{Players}.copy", overwrite: true);
        Assert.Equal((SaveRecovery.BackToCopy, "20"), Open());
        using (var database = new Database(Players))
            Keep(database, 1, "30");
        Assert.Equal((SaveRecovery.None, "30"), Open());
    }

    [Fact]
    public void An_erased_player_is_in_no_copy()
    {
        using (var database = new Database(Players))
        {
            File.SetLastWriteTimeUtc($"{Players}.copy", DateTime.UtcNow.AddDays(-2));
            database.Copy();
            database.Erase(1);
        }

        foreach (var file in Directory.GetFiles(folder))
            Assert.DoesNotContain("amount", File.ReadAllText(file, System.Text.Encoding.Latin1), StringComparison.Ordinal);
    }

    [Fact]
    public void A_server_that_was_killed_while_it_erased_a_player_has_sound_copies()
    {
        KillDuringErase($"{Players}.copy");
        using (var database = new Database(Players))
            Keep(database, 1, "30");
        foreach (var amount in new[] { "30", "20" }) // today's copy and yesterday's
        {
            File.WriteAllText(Players, "damaged");
            Assert.Equal((SaveRecovery.BackToCopy, amount), Open());
            File.Delete($"{Players}.copy");
        }
    }

    [Theory]
    [InlineData(".copy")]
    [InlineData(".copy-2020-01-01")]
    public void After_such_a_kill_the_owner_can_go_back_to_an_older_copy(string half)
    {
        KillDuringErase(Players + half);
        File.Delete(Players);
        File.Move($"{Players}.copy-2020-01-01", $"{Players}.copy", overwrite: true);
        Assert.Equal((SaveRecovery.BackToCopy, "20"), Open());
    }

    [Fact]
    public void An_older_copy_that_another_program_holds_after_such_a_kill_keeps_no_server_from_starting()
    {
        var older = $"{Players}.copy-2030-01-01";
        File.Copy($"{Players}.copy", older);
        File.WriteAllText($"{older}-journal", "");
        File.Delete(Players);
        using (File.Open(older, FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Equal(SaveRecovery.BackToCopy, new DatabaseCopy(Players, keepsOlder: true).Secure());
    }

    [Fact]
    public async Task Nobody_waits_while_a_player_is_erased_from_the_copies()
    {
        using var database = new Database(Players);
        using (var copy = SqliteCommands.Open($"{Players}.copy"))
        {
            copy.Execute("BEGIN EXCLUSIVE");
            var erasing = Task.Run(() => database.Erase(1));
            await Task.Delay(200);
            Keep(database, 2, "30");
            Assert.False(erasing.IsCompleted);

            copy.Execute("COMMIT");
            await erasing;
        }

        Assert.Equal(1L, database.Read(connection => connection.Find("SELECT count(*) FROM records")));
        Assert.True(File.Exists($"{Players}.copy"));
    }

    [Fact]
    public void A_player_who_cannot_be_erased_everywhere_stays()
    {
        var undeletable = Directory.CreateDirectory($"{Players}.damaged");
        using (var database = new Database(Players, hasOnePlayer: true))
            Assert.ThrowsAny<SystemException>(() => database.Erase(1));
        Assert.Equal((SaveRecovery.None, "20"), Open());

        undeletable.Delete();
        using (var database = new Database(Players, hasOnePlayer: true))
            database.Erase(1);
        Assert.Equal((SaveRecovery.None, null), Open());
    }

    [Fact]
    public void The_own_server_gives_a_device_with_a_new_id_the_game_that_was_played_last()
    {
        using var database = new Database(Players);
        var accounts = new Accounts(database);
        var played = accounts.FindOrAdd("played");
        accounts.FindOrAdd("untouched");
        new PlayerList(database).Use(played, DateTime.UtcNow, player => player.LastPlayed = 1000);

        Assert.False(OwnerSearch.FindAgain(database, "me"));
        Assert.True(OwnerSearch.FindAgain(database, "new"));
        Assert.Equal(played, accounts.FindOrAdd("new"));
    }

    /// <summary>Leaves one of two copies half erased, and the newest as old as yesterday.</summary>
    private void KillDuringErase(string half)
    {
        foreach (var digit in "12")
        {
            File.Copy($"{Players}.copy", $"{Players}.copy-2020-01-01", overwrite: true);
            using var database = new Database(Players);
            for (var uid = 2; uid < 30; uid++)
                Keep(database, uid, new string(digit, 3000));
        }

        var killed = new Dictionary<string, byte[]>();
        new DatabaseCopy(Players, keepsOlder: true).Erase(connection =>
        {
            connection.Execute("PRAGMA cache_size = 1; DELETE FROM records");
            if (File.Exists($"{half}-journal"))
                killed = Directory.GetFiles(folder, "*.copy*").ToDictionary(file => file, File.ReadAllBytes);
        });
        foreach (var (file, bytes) in killed)
            File.WriteAllBytes(file, bytes);
        File.SetLastWriteTimeUtc($"{Players}.copy", DateTime.UtcNow.AddDays(-1));
    }

    private static void Keep(Database database, int uid, string amount) =>
        database.Write(connection =>
            connection.Execute("INSERT OR REPLACE INTO records VALUES ($1, 'state', 'amount', $2)", uid, amount)
        );

    private (SaveRecovery, string?) Open(string? file = null)
    {
        using var database = new Database(file ?? Players);
        var uid = new Accounts(database).FindOrAdd("me");
        var amount = database.Read(connection =>
            connection.Find("SELECT value FROM records WHERE uid = $1 AND key = 'amount'", uid)
        );
        return (database.Recovery, (string?)amount);
    }
}
