namespace Vantor.ContentTools.Tests;

public sealed class SheetTests
{
    private const string Header =
        "CurrencyData,id,dataName,assetName,analyticCurrencyType,rarityId,lootValue,isActive,isContentSpecific\n";
    private const string Cash = "note,1,Cash,Cash,Cash,6,0.0001,true,true\n";

    /// <summary>People have sheets of their own: what they wrote yesterday must be read tomorrow.</summary>
    [Fact]
    public void The_columns_of_all_sheets_stay_as_they_are_listed()
    {
        var readers = new VantorCSVDataTreeProviderAutoMap();
        var list = Path.Combine(Repository.Content, "../tests/ContentTools.Tests/Sheets/columns.txt");

        Assert.Equal(
            File.ReadAllLines(list),
            readers.Keys.Order(StringComparer.Ordinal).Select(sheet => $"{sheet}: {Describe(readers.Get(sheet).columns)}")
        );
    }

    [Fact]
    public void Every_column_reaches_its_record()
    {
        var readers = typeof(CSVTreeDataProvider<>)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.Name.EndsWith("CSVTreeDataProvider"));

        Assert.All(readers, reader => Assert.True(HasPlaceForItsColumns((dynamic)Activator.CreateInstance(reader)!)));
    }

    [Fact]
    public void A_row_becomes_its_record()
    {
        var sheet = Read("CurrencyData", Header + "note,4,\"Crystals, \"\"shiny\"\"\",Crystal,Crystal,6,2.5,true,false\n");

        var crystals = Assert.IsType<VantorSimpleCurrencyData>(Assert.Single(sheet.Rows).Record);
        Assert.Equal(
            ("Currency4", "Crystals, \"shiny\"", "Crystal", AnalyticCurrencyType.Crystal, "Rarity6", 2.5, true, false),
            (
                crystals.id,
                crystals.dataName,
                crystals.assetName,
                crystals.analyticCurrencyType,
                crystals.rarityId,
                crystals.lootValue,
                crystals.isActive,
                crystals.isContentSpecific
            )
        );
        Assert.Equal(new SheetReference("CurrencyData.csv", 2, "rarityId", "Rarity6"), Assert.Single(sheet.References));
    }

    [Theory]
    [InlineData("note,2,Beer,Beer,Bear,6,0.5,true,false", "analyticCurrencyType")]
    [InlineData("note,../2,Beer,Beer,Beer,6,0.5,true,false", "id: ../2 is not a number")]
    [InlineData("note,,Beer,Beer,Beer,6,0.5,true,false", "id")]
    [InlineData("note,2,Beer,Beer,Beer,6,half,true,false", "lootValue")]
    [InlineData("note,2,Beer,Beer,Beer,6,1e999,true,false", "range")]
    [InlineData("note,2,Beer,Beer,Beer,6,0.5,maybe,false", "isActive")]
    [InlineData("note,2,Beer,Beer,Bear,6,half,true,false", "=Bear]")]
    [InlineData("note,2,Beer,Beer,Beer,6,0.5,true", "8 cells stand under 9 columns")]
    [InlineData(
        "note,2,Beer,Beer,Beer,6,0.5,true,false,true",
        "10 cells stand under 9 columns. A text with a comma needs quotes"
    )]
    public void A_faulty_row_is_named_and_its_neighbours_load(string row, string named)
    {
        var sheet = Read("CurrencyData", Header + Cash + row + "\n" + Cash.Replace("1,Cash", "3,Eggs"));

        Assert.Equal(["Currency1", "Currency3"], sheet.Rows.Select(good => good.Record.id));
        Assert.All(sheet.Faults, fault => Assert.Equal(("CurrencyData.csv", 3), (fault.File, fault.Line)));
        Assert.Contains(sheet.Faults, fault => fault.Text.Contains(named));
    }

    [Theory]
    [InlineData("note,2,\"Beer,Beer,Beer,6,0.5,true,false")]
    [InlineData("note,2,Beer\"s,Beer,Beer,6,0.5,true,false")]
    [InlineData("\"a\" note,2,Beer,Beer,Beer,6,0.5,true,false")]
    public void A_stray_quotation_mark_is_named_and_swallows_no_rows(string row)
    {
        var sheet = Read("CurrencyData", Header + Cash + row + "\r\n" + Cash.Replace("1,Cash", "3,\"Eggs, \"\"fresh\"\"\""));

        Assert.Equal(["Currency1", "Currency2", "Currency3"], sheet.Rows.Select(good => good.Record.id));
        var fault = Assert.Single(sheet.Faults);
        Assert.Equal(3, fault.Line);
        Assert.StartsWith("Quotation marks", fault.Text);
    }

    [Fact]
    public void An_empty_sheet_is_named() =>
        Assert.Equal(("CurrencyData.csv", 1), Read("CurrencyData", "").Faults.Select(fault => (fault.File, fault.Line)).Single());

    [Fact]
    public void An_empty_place_of_a_scheme_stays_empty()
    {
        var sheet = Read(
            "VantorSchemeData",
            "Schemes,id,dataName,assetName,associatedCharacterIds/0,associatedCharacterIds/1,associatedCurrencyIds/0\nnote,1,A,A,,5,101"
        );

        Assert.Equal(["", "Character5"], ((VantorSchemeData)Assert.Single(sheet.Rows).Record).associatedCharacterIds);
    }

    [Fact]
    public void A_line_is_named_behind_cells_with_line_breaks()
    {
        var sheet = Read(
            "CurrencyData",
            Header + "\"a note\nof two lines\"" + Cash[4..] + "\nnote,2,Beer,Beer,Beer,6,half,true,false"
        );

        Assert.Equal(5, Assert.Single(sheet.Faults).Line);
    }

    [Fact]
    public void A_sheet_on_its_side_gives_the_same_records()
    {
        var sheet = Read("CurrencyData", OnItsSide(Header + Cash + Cash.Replace("1,Cash", "3,Eggs").Replace("note", "eggs")));

        Assert.Empty(sheet.Faults);
        Assert.Equal(
            [("Currency1", "Cash"), ("Currency3", "Eggs")],
            sheet.Rows.Select(row => (row.Record.id, ((VantorSimpleCurrencyData)row.Record).dataName))
        );
        Assert.Contains(new SheetReference("CurrencyData.csv", 6, "eggs: rarityId", "Rarity6"), sheet.References);
    }

    [Theory]
    [InlineData("lootValue,0.0001,0.5", "lootValue,0.0001,half", 7, "beer: [CurrencyData:lootValue=half]")]
    [InlineData("id,1,2", "id,1,two", 2, "beer: id: two is not a number")]
    [InlineData("isActive", "active", 8, "active: no record has such a column")]
    [InlineData("dataName,Cash,Beer", "dataName,Cash,Beer,Ale", 3, "4 cells stand under 3 columns. A text with a comma")]
    public void On_its_side_a_fault_is_named_by_the_line_of_the_field_and_the_top_of_the_column(
        string field,
        string faulty,
        int line,
        string named
    )
    {
        var sound = OnItsSide(Header + Cash + "beer,2,Beer,Beer,Beer,6,0.5,true,false\n");

        var faults = Read("CurrencyData", sound.Replace(field, faulty)).Faults;

        Assert.Contains(faults, fault => fault.Line == line && fault.Text.StartsWith(named));
    }

    [Theory]
    [InlineData("weight", "weight: no record has such a column")]
    [InlineData("assetName", "assetName: two columns have this name")]
    [InlineData("assetName/0", "assetName/0: no record has such a column")]
    [InlineData(",weight", "A column without a name: no record has such a column")]
    public void An_unknown_header_is_named(string column, string text) =>
        Assert.Contains(Read("CurrencyData", Header.Trim() + "," + column).Faults, fault => fault.Text == text);

    [Fact]
    public void The_empty_rows_and_columns_that_office_programs_leave_are_skipped_but_semicolons_are_a_fault()
    {
        var saved = (Header + Cash + ",,,,,,,,\n").Replace("\n", ",,\n");
        foreach (var text in new[] { saved, OnItsSide(saved) })
        {
            var sheet = Read("CurrencyData", text + "\n");
            Assert.Single(sheet.Rows);
            Assert.Empty(sheet.Faults);
        }

        var withSemicolons = Read("CurrencyData", (Header + Cash).Replace(',', ';'));
        Assert.Contains("semicolons", Assert.Single(withSemicolons.Faults).Text);
    }

    [Fact]
    public void A_gap_in_a_list_is_a_fault()
    {
        var sheet = Read(
            "BreakpointSequenceData",
            "BreakpointSequenceData,dataName,id,breakpointIds/0,breakpointIds/1,breakpointIds/2\nnote,Quick,1,,7,\n"
        );

        Assert.Contains(
            "breakpointIds/0: is empty, but a later entry of the list is not",
            sheet.Faults.Select(fault => fault.Text)
        );
    }

    [Fact]
    public void The_records_own_checks_count()
    {
        var sheet = Read(
            "GetTotalCustomersGoal",
            "GetTotalCustomersGoal,dataName,id,amount,rewardId,difficultyIncrement/0\nnote,None,1,0,2,\n"
        );

        Assert.Empty(sheet.Rows);
        Assert.Single(sheet.Faults);
    }

    [Fact]
    public void The_readers_of_content_and_episode_fill_in_what_the_sheet_leaves_open()
    {
        var content = Tree(
            "FTUEGachaId:,timerGachaId:,vantorEventId:,dataName:A,videoAdMultiplierId:1,videoAdForCurrencyId:1,currencyBonusIds/0:,"
                + "incrementingProductIds/0:,offerIds/0:,contentExchangeRates/cardScalingValueId:1,contentExchangeRates/currencyScalingValueId:1,"
                + "contentExchangeRates/burnCardsExchangeRateId:1,contentExchangeRates/tradesExchangeRateId:1,"
                + "contentExchangeRates/buyCardsExchangeRateId:1,contentExchangeRates/notEnoughCurrencyExchangeRateId:1,"
                + "contentExchangeRates/buyCardsScalingValueData/0/rarityId:,buyCardsRefreshTime:3600,buyCardsInputCurrencyId:2,"
                + "storeCategoryIds/0:,id:1,playthroughDatas/0/playthroughSeasonPairs/0/playthrough:,seasonPlaythroughStyle:0,"
                + "startingCurrencyAmounts/0/currencyId:,requirementIncrements/currencyLevelForPurchase/0:1,"
                + "requirementIncrements/currencyLevelForAutomation/0:,requirementIncrements/currencyAmountForPurchase/0:,"
                + "requirementIncrements/currencyAmountForAutomation/0:"
        );

        var record = new VantorContentCSVTreeDataProvider().ReadData(content);

        Assert.Equal(
            ("VantorContent1", "", "", "", 5900L),
            (record.id, record.timerGachaId, record.FTUEGachaId, record.vantorEventId, record.buyCardsRefreshTime)
        );
        Assert.Empty(record.schemeIdsInUnlockOrder);
    }

    [Fact]
    public void A_scheme_keeps_every_place_of_its_characters()
    {
        var scheme = new VantorSchemeCSVTreeDataProvider().ReadData(
            Tree(
                "associatedCharacterIds/0:2,associatedCharacterIds/1:,id:9,dataName:Gong,assetName:Gong,associatedCurrencyIds/0:109"
            )
        );

        Assert.Equal(["Character2", ""], scheme.associatedCharacterIds);
        Assert.True(scheme.isContentSpecific);
    }

    [Fact]
    public void A_key_of_the_map_is_taken_once()
    {
        var map = new VantorCSVDataTreeProviderAutoMap();

        Assert.Throws<NullReferenceException>(() => map.Register("VantorSchemeData", new VantorSchemeCSVTreeDataProvider()));
        Assert.Equal(
            "InstanceStringMap has no registered items for SchemeData",
            Assert.Throws<NullReferenceException>(() => map.Get("SchemeData")).Message
        );
    }

    private static Sheet Read(string name, string text) =>
        new(name + ".csv", text, new VantorCSVDataTreeProviderAutoMap().Get(name));

    /// <summary>The same table with rows for columns.</summary>
    private static string OnItsSide(string table)
    {
        var rows = table.TrimEnd().Split('\n').Select(row => row.Split(',')).ToList();
        return string.Join('\n', rows[0].Select((_, column) => string.Join(',', rows.Select(row => row[column]))));
    }

    /// <summary>A row from "column:cell" pairs.</summary>
    private static CSVTreeDataBranch Tree(string cells)
    {
        var pairs = cells.Split(',').Select(pair => pair.Split(':')).ToList();
        var tree = new CSVDataTreeDefinition { OnCSVWarning = _ => { } };
        tree.Import(["Sheet", .. pairs.Select(pair => pair[0])], ["", .. pairs.Select(pair => pair[1])]);
        return tree.data;
    }

    /// <summary>As in "gachaSlots[] (gachaItems[] (rewardId=Reward, weight))".</summary>
    private static string Describe(IEnumerable<Column> columns) =>
        string.Join(
            ", ",
            from column in columns.OrderBy(column => column.Name, StringComparer.Ordinal)
            where column.IsInSheet
            let parts = column.Parts()
            select column.Name
                + (column.IsList ? "[]" : "")
                + (column.Names is null ? "" : $"={column.Names}")
                + (parts.Count == 0 ? "" : $" ({Describe(parts)})")
        );

    private static bool HasPlaceForItsColumns<T>(CSVTreeDataProvider<T> reader)
    {
        var columns = reader is ModifierCSVTreeDataProvider ? ModifierCSVTreeDataProvider.ColumnsFor("") : reader.columns;
        RecordMaker<T>.For(columns);
        return columns.Count > 0;
    }
}
